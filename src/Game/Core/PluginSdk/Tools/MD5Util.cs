using System.Security.Cryptography;
using System.Text;

namespace VURUD.Util;

/// <summary>MD5 digests as 32 lower-case hexadecimal digits or folded into a number. They tell files apart and protect nothing.</summary>
public static class MD5Util
{
    public static string StrToMD5(string data) => GetMD5(Encoding.UTF8.GetBytes(data));

    public static string GetMD5(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    public static string MD5OfFile(string filePath)
    {
        try
        {
            using var file = File.OpenRead(filePath);
            return Convert.ToHexStringLower(MD5.HashData(file));
        }
        catch (Exception error)
        {
            throw new IOException("md5file() fail, error:" + error.Message, error);
        }
    }

    /// <summary>The digest of an object and all that it refers to.</summary>
    public static string GetObjectMD5(object? obj)
    {
        if (obj is null)
        {
            Log.Error("obj is Null !");
            return "";
        }

        return GetMD5(Object2Bytes(obj));
    }

    public static byte[] Object2Bytes(object obj) => ObjectGraph.Write(obj);

    public static int GetStringToHash(string content) => GetHashMD5(Encoding.Default.GetBytes(content));

    public static int GetHashMD5(byte[] data)
    {
        var digest = MD5.HashData(data);
        var hash = 0;
        for (var i = 0; i < sizeof(int); i++)
        {
            hash += (digest[i] + digest[i + 1] + digest[i + 2] + digest[i]) << (8 * i);
        }

        return hash;
    }
}
