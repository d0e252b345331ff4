/*
 * Checks the addresses that the service builds for product pictures and for payment logos, with
 * plain objects and no TestBed.
 */
import type { CompraPagamento } from '@core/records/compra';
import type { CartaoSalvo } from '@core/records/pagamento';
import { BucketsService } from './buckets.service';

describe('BucketsService', () => {
  const service = new BucketsService();
  const bucket = 'https://fotos';

  it('turns relative paths into addresses and leaves empty ones', () => {
    // The second one must stay empty: with the bucket before it, it would become an address
    // without a picture.
    const produtos = [{ imagem: 'p/1.png' }, { imagem: '' }];
    expect(service.addBucketCombo({ produtos }, bucket).produtos).toEqual([
      { imagem: 'https://fotos/p/1.png' },
      { imagem: '' },
    ]);
    // The logo sits one level deeper here than in a payment method, yet must get the same folder.
    const pagamento = { forma_pagamento: { logo: 'pix.png' } } as CompraPagamento;
    const logos = 'https://fotos/files/forma_pagamentos';
    expect([
      service.addBucketFormaPagamento({ logomarca: 'visa.png' }, bucket).logomarca,
      service.addBucketCompraPagamento(pagamento, bucket).forma_pagamento.logo,
      service.addBucketCartao({ bandeira: 'elo' } as CartaoSalvo, bucket).logomarca,
      service.addBucketCartao({} as CartaoSalvo, bucket).logomarca,
    ]).toEqual([`${logos}/visa.png`, `${logos}/pix.png`, `${logos}/elo.png`, undefined]);
  });
});
