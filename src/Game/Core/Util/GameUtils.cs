using System.Text;

namespace Game.Core;

/// <summary>Small hashing and comparison helpers.</summary>
public static class GameUtils
{
    private const string DefaultDivision = "123465";
    private const int DivisionCodeLength = 8;

    public static bool EqualSpriteType(int type1, int type2) => (type1 & type2) != 0;

    public static bool IsDelegateForAnonymousMethod(Delegate action) => action.Method.Name.Contains('<');

    /// <summary>The MD5 of the UTF-8 text as 32 lower-case hexadecimal digits.</summary>
    public static string GetMd5Hash(string input) => AssetUtils.GetMD5(Encoding.UTF8.GetBytes(input));

    /// <summary>The eight-character division code that rank screens show for this player.</summary>
    public static string GetDivisionStr(string? args) =>
        GetMd5Hash(User.UserID + (string.IsNullOrEmpty(args) ? DefaultDivision : args))[..DivisionCodeLength].ToUpperInvariant();

    public static bool AreArraysEqual(string[] array1, string[] array2) => array1.AsSpan().SequenceEqual(array2);
}
