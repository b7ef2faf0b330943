namespace Game.UI;

public static partial class UICommonTools
{
    /// <summary>What unlocks a feature, short enough to stand under a padlock: "Stage 2-16".</summary>
    public static string ShortUnlockText(string systemId) =>
        int.TryParse(TableDatas.GetData(SystemCsv.TableName, systemId, "OpenPara0"), out var id) && LevelCatalogue.Find(id) is { } level
            ? Localization.Format("unlock_short", level.levelNumberShowing)
            : Localization.Format(TableDatas.GetSystemUnlockTipsKey(systemId));
}
