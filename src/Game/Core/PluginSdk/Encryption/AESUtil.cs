/*
 * Keeps one cipher per key text in a static table, so whoever asks for the same key shares the
 * instance and its vector. SetIV has to come before the first Encrypt or Decrypt, and a later call
 * changes the vector for all holders.
 */
using System.Security.Cryptography;
using System.Text;

namespace VURUD.Plugin.Encrypt;

/// <summary>AES in CBC mode between texts and Base64. Key and vector are the bytes of texts.</summary>
public sealed class AESUtil : ICrypt
{
    private static readonly Dictionary<string, AESUtil> Instances = [];

    private readonly Aes _aesTool = Aes.Create();
    private byte[]? _vector;

    private AESUtil() { }

    private byte[] Vector => _vector ?? throw new InvalidOperationException("SetIV must be called first.");

    /// <summary>The one instance for a key of 16, 24 or 32 bytes.</summary>
    public static AESUtil getInstance(string key)
    {
        if (!Instances.TryGetValue(key, out var instance))
        {
            instance = new AESUtil();
            // A key of the wrong length throws here, before the instance is added to the table.
            instance.Secret(key);
            Instances.Add(key, instance);
        }

        return instance;
    }

    public void Secret(string key) => _aesTool.Key = Encoding.UTF8.GetBytes(key);

    /// <summary>
    /// The vector must come to 16 bytes, which is only checked when it is used.
    /// </summary>
    public void SetIV(string iv) => _vector = Encoding.UTF8.GetBytes(iv);

    public string Encrypt(string text) => Encrypt(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Default padding always adds bytes: 16 bytes become 32, or 44 Base64 characters.
    /// </summary>
    public string Encrypt(byte[] bytes) => Convert.ToBase64String(_aesTool.EncryptCbc(bytes, Vector));

    public string Decrypt(string text) => Decrypt(HXCommUtil.FromBase64String(text));

    public string Decrypt(byte[] bytes) => Encoding.UTF8.GetString(_aesTool.DecryptCbc(bytes, Vector));
}
