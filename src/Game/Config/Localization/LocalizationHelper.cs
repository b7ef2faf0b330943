/*
 * Maps stored abbreviations and device cultures to a LanguageType and back, with English as the
 * answer wherever a lookup finds nothing. The dialog texts are literals chosen by Pick, so they
 * work while Localization has no tables yet.
 */
using System.Globalization;

namespace Game.Config;

/// <summary>Converts between languages and their stored texts, and holds the dialog texts needed before any table is loaded.</summary>
public static class LocalizationHelper
{
    /// <summary>
    /// Null is looked up as an empty text, because a dictionary lookup throws on a null key.
    /// </summary>
    public static LanguageType Convert2LanguageType(string? text) =>
        GameConstants.LanguageTagMaps.GetValueOrDefault(text ?? "", LanguageType.EN);

    public static LanguageType Convert2LanguageType(CultureInfo systemLanguage)
    {
        // The first matching name wins, so where one name is a prefix of another, the order of the
        // map decides.
        foreach (var (name, language) in GameConstants.LanguageSystemMaps)
        {
            // The hyphen added to both sides makes only whole subtags match: "en" matches "en-US",
            // as "en-US-" starts with "en-", but "fi" does not match "fil".
            if ($"{systemLanguage.Name}-".StartsWith($"{name}-", StringComparison.Ordinal))
            {
                return language;
            }
        }

        return LanguageType.EN;
    }

    /// <summary>
    /// A number outside the enumeration has no name and becomes "EN".
    /// </summary>
    public static string LanguageTypeFormat(LanguageType type) => Enum.GetName(type) ?? nameof(LanguageType.EN);

    public static string GetTilte(LanguageType type) => Pick(type, "버전 발표", "バージョンのお知らせ", "版本公告", "Version Notice");

    public static string GetOK(LanguageType type) => Pick(type, "업데이트로 이동", "アップデートに移動", "去更新", "Go to update");

    public static string GetCancel(LanguageType type) => Pick(type, "취소", "キャンセル", "取消", "Cancel");

    public static string GetForceUpgradeMessage(LanguageType type) => Pick(
        type,
        "새 버전이 출시되었습니다. 스토어에 가서 업데이트할 수 있습니다.<br>",
        "新しいバージョンがリリースされました。ストアにアクセスして更新できます.<br>",
        "新版本已發布，可前往商店更新.<br>",
        "The new version has been released, you can go to the store to update.<br>");

    public static string GetSaveForceUpgradeMsg(LanguageType type) => Pick(
        type,
        "현재 버전이 너무 낮습니다. 스토어에 가서 최신 버전으로 업데이트하세요.<br>",
        "現在のバージョンは低すぎます。ストアにアクセスして最新バージョンに更新してください。<br>",
        "目前版本過低，請前往商店更新至最新版本.<br>",
        "The current version is too low, please go to the store to update to the latest version.<br>");

    /// <summary>Chooses among the four versions of a text that cannot come from the tables.</summary>
    public static string Pick(LanguageType type, string korean, string japanese, string chinese, string english) => type switch
    {
        LanguageType.KR => korean,
        LanguageType.JA => japanese,
        LanguageType.TC => chinese,
        _ => english,
    };
}
