using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>Makes and compares credentials.</summary>
public static class Secrets
{
    public static string NewToken() => RandomNumberGenerator.GetHexString(48, lowercase: true);

    /// <summary>Tells one credential from another without giving it away.</summary>
    public static string Fingerprint(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)), 0, 16);

    /// <summary>Compares in a time that tells nothing about where the texts differ.</summary>
    public static bool AreEqual(string left, string right) =>
        CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(left.AsSpan()), MemoryMarshal.AsBytes(right.AsSpan()));
}
