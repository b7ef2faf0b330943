using System.Security.Cryptography;

namespace Protocol;

/// <summary>
/// The ciphers of the archive service. An encrypted payload is a random 16-byte vector followed by AES-CBC ciphertext; nothing in it
/// tells a forged one from a real one. RSA keys travel in their XML form.
/// </summary>
public static class SecurityHelper
{
    private const int VectorBytes = 16;

    /// <summary>A new key pair: the private key, then the public one.</summary>
    public static string[] GenerateKey(int keySize)
    {
        using var rsa = RSA.Create(keySize);
        return [rsa.ToXmlString(includePrivateParameters: true), rsa.ToXmlString(includePrivateParameters: false)];
    }

    public static byte[] GenerateAesKey() => RandomNumberGenerator.GetBytes(ArchiveService.KeyBytes);

    public static string RsaEncrypt(string publicKey, byte[] plaintext)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(publicKey);
        return Convert.ToBase64String(rsa.Encrypt(plaintext, RSAEncryptionPadding.Pkcs1));
    }

    public static byte[] RsaDecrypt(string privateKey, string ciphertext)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(privateKey);
        return rsa.Decrypt(Convert.FromBase64String(ciphertext), RSAEncryptionPadding.Pkcs1);
    }

    /// <summary>Null when there is no key or nothing to encrypt.</summary>
    public static byte[]? AesEncryptToByteArray(byte[]? key, byte[]? plaintext)
    {
        if (key is not { Length: > 0 } || plaintext is not { Length: > 0 })
        {
            return null;
        }

        using var aes = Aes.Create();
        aes.Key = key;
        aes.GenerateIV();
        return [.. aes.IV, .. aes.EncryptCbc(plaintext, aes.IV)];
    }

    public static string? AesEncryptToBase64(byte[]? key, byte[]? plaintext) =>
        AesEncryptToByteArray(key, plaintext) is { } payload ? Convert.ToBase64String(payload) : null;

    /// <summary>Null when there is no key or no data; data that the key does not fit fails, as a rule.</summary>
    public static byte[]? AesDecrypt(byte[]? key, byte[]? data)
    {
        if (key is not { Length: > 0 } || data is not { Length: > 0 })
        {
            return null;
        }

        if (data.Length < VectorBytes)
        {
            throw new CryptographicException("The payload is shorter than its vector.");
        }

        using var aes = Aes.Create();
        aes.Key = key;
        return aes.DecryptCbc(data.AsSpan(VectorBytes), data.AsSpan(0, VectorBytes));
    }

    /// <summary>From Base64 of a DER SubjectPublicKeyInfo.</summary>
    public static string RsaPublicKeyDoXml(string publicKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
        return rsa.ToXmlString(includePrivateParameters: false);
    }

    /// <summary>From Base64 of a DER PKCS#8 PrivateKeyInfo.</summary>
    public static string RsaPrivateKeyDoXml(string privateKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportPkcs8PrivateKey(Convert.FromBase64String(privateKey), out _);
        return rsa.ToXmlString(includePrivateParameters: true);
    }
}
