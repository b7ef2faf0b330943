using System.Globalization;
using System.Reflection;

namespace VURUD.Plugin;

/// <summary>The plugin SDK's helpers for versions, PEM texts, web requests, types and copies.</summary>
public static partial class HXCommUtil
{
    private static readonly string CurEngineVer = NumbersOf(
        typeof(Stage).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "");

    /// <summary>Tells by -1, 0 or 1 how two versions such as "1.10" and "1.9" compare; a missing one is the lowest.</summary>
    public static int CompareVersion(string? curVer, string? targetVer)
    {
        if (string.IsNullOrEmpty(curVer) || string.IsNullOrEmpty(targetVer))
        {
            return string.IsNullOrEmpty(targetVer).CompareTo(string.IsNullOrEmpty(curVer));
        }

        return curVer == targetVer ? 0 : CompareArrAt(0, curVer.Split('.'), targetVer.Split('.'));
    }

    /// <summary>Compares the parts of two versions from an index on.</summary>
    public static int CompareArrAt(int index, string[] arr1, string[] arr2)
    {
        if (index >= arr1.Length)
        {
            return index < arr2.Length ? -1 : 0;
        }

        if (index >= arr2.Length)
        {
            return 1;
        }

        var order = int.Parse(arr1[index], CultureInfo.InvariantCulture).CompareTo(int.Parse(arr2[index], CultureInfo.InvariantCulture));
        return order != 0 ? order : CompareArrAt(index + 1, arr1, arr2);
    }

    public static bool EngineHigherOrEqual(string ver) => CompareVersion(CurEngineVer, ver) >= 0;

    /// <summary>Drops the suffix that marks a release, such as that of "2.1.3f1".</summary>
    internal static string NumbersOf(string version)
    {
        var suffix = version.LastIndexOfAny(['f', 'c', 'a', 'b', 'd', 'e']);
        return suffix > 0 ? version[..suffix] : version;
    }
}
