/*
 * Adds nothing to the program: both lists are empty here.
 */
import { Routes } from '@angular/router';

export const DEVELOPMENT_ROUTES: Routes = [];
export const DEVELOPMENT_PROVIDERS = [];
