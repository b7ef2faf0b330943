/*
 * Turns versions into text and back, and turns a version response into an upgrade decision. A
 * client version is three integers joined by dots; a complete version adds a fourth for the asset
 * files. The parsing methods do not check their input and throw on text with too few parts or a
 * part that is no number, so ask IsLegitimateClientVersion or IsCompleteVersion first.
 */
using System.Globalization;

namespace Game.Net;

/// <summary>The text forms of versions.</summary>
public static class VersionUtility
{
    private const int ClientParts = 3;

    private static readonly string[] StageNames = ["Alpha", "Beta", "RC", "Release"];

    public static string ConvertReaddableVersion(VersionInfo info) => $"{info.Major.Value}.{info.Minor.Value}.{info.Phase.Value}";

    public static string ConvertReaddableVersion(VersionInfo info, VersionItemInfo item) => $"{ConvertReaddableVersion(info)}.{item.Value}";

    public static string GenerateFullVersion(VersionInfo info, bool greekMode) =>
        ConvertReaddableVersion(info) + DebugStage(info, greekMode);

    public static string GenerateFullVersion(VersionInfo info, VersionItemInfo item, bool greekMode) =>
        ConvertReaddableVersion(info, item) + DebugStage(info, greekMode);

    /// <summary>
    /// The stage suffix is added here in every build, while the other overloads add it only when
    /// DEBUG_MODEL is set.
    /// </summary>
    public static string GenerateFullVersion(VersionInfo info, DateTime date, bool greekMode) =>
        $"{ConvertReaddableVersion(info)}.{GenerateData(date)}{StageSuffix(info, greekMode)}";

    /// <summary>
    /// The day has no leading zero, so the result has five or six digits.
    /// </summary>
    public static string GenerateData(DateTime date) => date.ToString("yyMMd", CultureInfo.InvariantCulture);

    /// <summary>Joins texts with <paramref name="sign"/>; without a <paramref name="last"/> one, a sign also ends the result.</summary>
    public static string CombineContext(string sign, string? last, params object[] args)
    {
        if (string.IsNullOrEmpty(last))
        {
            return string.Concat(args.Select(part => part + sign));
        }

        // The text in last stands before the final argument: sign ", " and last " and " turn a, b,
        // c into "a, b and c". A single argument comes back without any separator.
        return args.Length < 2 ? string.Concat(args) : string.Join(sign, args[..^1]) + last + args[^1];
    }

    public static VersionInfo ConvertVersionInfo(string text)
    {
        // Parts after the third are ignored here.
        var parts = text.Split('.');
        return new VersionInfo(Number(parts[0]), Number(parts[1]), Number(parts[2]));
    }

    public static bool IsLegitimateClientVersion(string? text) => HasNumbers(text, ClientParts);

    /// <summary>Whether the text is four numbers, and so safe to become part of an address or a folder.</summary>
    public static bool IsCompleteVersion(string? text) => HasNumbers(text, ClientParts + 1);

    public static VersionItemInfo ParseCompleteVersionAndClipResVersion(string text, VersionInfo.VersionField field) =>
        new(field, Number(text.Split('.')[ClientParts]));

    public static VersionInfo ParseCompleteVersionAndClipVersionInfo(string text) => ConvertVersionInfo(text[..text.LastIndexOf('.')]);

    public static VersionCompareInfo CompareVersionInfo(VersionInfo a, VersionInfo b) => a.Compare(b);

    /// <summary>
    /// The order of the arms decides: a null response, a non-zero code or missing data gives Nil
    /// before any offer is read, and a store update hides an asset update in the same response. The
    /// force flag counts only together with is_up.
    /// </summary>
    public static Upgrade.UpgradeType UpgradeTypeWithUR(UpgradeResponse? response) => response switch
    {
        not { code: 0, data: not null } => Upgrade.UpgradeType.Nil,
        { data.app: { is_up: true, force: true } } => Upgrade.UpgradeType.Force,
        { data.app.is_up: true } => Upgrade.UpgradeType.Soft,
        { data.resources.is_up: true } => Upgrade.UpgradeType.Resources,
        _ => Upgrade.UpgradeType.None,
    };

    private static string DebugStage(VersionInfo info, bool greekMode) => GameConstants.DEBUG_MODEL ? StageSuffix(info, greekMode) : "";

    /// <summary>
    /// For stage 3 this gives "_Release" in greek mode and "_3" otherwise; greek mode throws for a
    /// stage outside 0 to 3.
    /// </summary>
    private static string StageSuffix(VersionInfo info, bool greekMode) =>
        greekMode ? $"_{StageNames[info.PhaseVoucher]}" : $"_{info.PhaseVoucher}";

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Parses with the same rules as Number, so a part too large for an int is already refused
    /// here.
    /// </summary>
    private static bool HasNumbers(string? text, int count) =>
        text?.Split('.') is { } parts
        && parts.Length == count
        && parts.All(part => int.TryParse(part, CultureInfo.InvariantCulture, out _));
}
