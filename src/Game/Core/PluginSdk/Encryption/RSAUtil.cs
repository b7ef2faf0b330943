using System.Security.Cryptography;
using System.Text;

namespace VURUD.Plugin.Encrypt;

/// <summary>RSA with PKCS #1 padding between short texts and Base64. What fails is logged and gives the empty text.</summary>
public sealed class RSAUtil : ICrypt
{
    private const int KeyBits = 2048;

    private static readonly Dictionary<object, RSAUtil> Instances = [];

    private Lazy<RSA>? _publicKey;
    private Lazy<RSA>? _privateKey;

    private RSAUtil() { }

    /// <summary>Makes a key pair, which takes longer than a frame.</summary>
    public static RSA GenerateKeyPair()
    {
        var pair = RSA.Create(KeyBits);

        // The numbers are only searched for when they are first asked for.
        _ = pair.ExportParameters(includePrivateParameters: false);
        return pair;
    }

    /// <summary>The one instance for a key pair.</summary>
    public static RSAUtil getInstance(RSA keyPair) => Find(keyPair, instance => instance.SetKeyPair(keyPair));

    /// <summary>The one instance for a PEM text.</summary>
    public static RSAUtil getInstance(string key, bool isPrivate) => Find(key, instance => instance.SetKey(isPrivate, key));

    /// <summary>The public half of a key.</summary>
    public static string KeyToPem(RSA key) => key.ExportSubjectPublicKeyInfoPem();

    public static RSA PemToKey(bool isPrivate, string pem)
    {
        var key = RSA.Create();
        var der = HXCommUtil.FromBase64String(HXCommUtil.ParsePemContent(pem));
        if (isPrivate)
        {
            key.ImportPkcs8PrivateKey(der, out _);
        }
        else
        {
            key.ImportSubjectPublicKeyInfo(der, out _);
        }

        return key;
    }

    /// <summary>Takes a key as PEM text, which is read when the key is first needed.</summary>
    public void SetKey(bool isPrivate, string key)
    {
        var read = new Lazy<RSA>(() => PemToKey(isPrivate, key));
        if (isPrivate)
        {
            _privateKey = read;
        }
        else
        {
            _publicKey = read;
        }
    }

    public void SetKeyPair(RSA pair) => _publicKey = _privateKey = new Lazy<RSA>(pair);

    public void Secret(string key) => SetKey(isPrivate: true, key);

    public string Encrypt(string text) => Attempt(() =>
        Convert.ToBase64String(Present(_publicKey).Encrypt(Encoding.UTF8.GetBytes(text), RSAEncryptionPadding.Pkcs1)));

    public string Decrypt(string text) => Attempt(() =>
        Encoding.UTF8.GetString(Present(_privateKey).Decrypt(HXCommUtil.FromBase64String(text), RSAEncryptionPadding.Pkcs1)));

    private static RSAUtil Find(object key, Action<RSAUtil> setUp)
    {
        if (!Instances.TryGetValue(key, out var instance))
        {
            instance = new RSAUtil();
            setUp(instance);
            Instances.Add(key, instance);
        }

        return instance;
    }

    private static RSA Present(Lazy<RSA>? key) => key?.Value ?? throw new CryptographicException("The key is missing.");

    private static string Attempt(Func<string> step)
    {
        try
        {
            return step();
        }
        catch (Exception error) when (error is CryptographicException or FormatException)
        {
            Log.Exception(error, nameof(RSAUtil));
            return "";
        }
    }
}
