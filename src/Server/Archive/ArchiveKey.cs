using System.Security.Cryptography;
using Server.Storage;

namespace Server.Archive;

/// <summary>The key pair that clients wrap their transport keys for; made when it is first needed and kept in the database.</summary>
[Service]
public sealed class ArchiveKey
{
    private const int KeyBits = 2048;

    private readonly string _privateKey;

    public ArchiveKey(Database database)
    {
        database.Execute("CREATE TABLE IF NOT EXISTS archive_key (id INTEGER PRIMARY KEY, private_key TEXT NOT NULL);");
        _privateKey = database.Transaction(() => Load(database) ?? Make(database));
        using var rsa = RSA.Create();
        rsa.FromXmlString(_privateKey);
        PublicKey = Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo());
    }

    /// <summary>What a client needs as its setting "archive.publicKey": Base64 of the DER SubjectPublicKeyInfo.</summary>
    public string PublicKey { get; }

    /// <summary>
    /// The key that a client has wrapped. What cannot be unwrapped gives a key that fits nothing, so that no answer tells the two apart.
    /// </summary>
    public byte[] Unwrap(string wrappedKey)
    {
        try
        {
            var key = SecurityHelper.RsaDecrypt(_privateKey, wrappedKey);
            return key.Length == ArchiveService.KeyBytes ? key : SecurityHelper.GenerateAesKey();
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return SecurityHelper.GenerateAesKey();
        }
    }

    private static string? Load(Database database) =>
        database.Query("SELECT private_key FROM archive_key", row => row.GetString(0)).SingleOrDefault();

    private static string Make(Database database)
    {
        var privateKey = SecurityHelper.GenerateKey(KeyBits)[0];
        database.Execute("INSERT INTO archive_key VALUES (1, ?1)", privateKey);
        return privateKey;
    }
}
