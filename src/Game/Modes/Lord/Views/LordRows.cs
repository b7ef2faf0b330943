/*
 * Extensions that fill a RivalRow from a SlavePlayerInfo, shared by the lord screens.
 */
namespace Game.Modes.Lord;

/// <summary>The lines that the lord screens write into a player's row.</summary>
public static class LordRows
{
    private const int TributeConfig = 420;

    /// <summary>
    /// Call this first: Show empties the note and hides the button, so an action or protection note
    /// written earlier would be lost.
    /// </summary>
    public static void ShowPlayer(this RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        row.Show(player, ownPower);
        row.ShowStage(player.GetInfo());
    }

    public static void ShowTribute(this RivalRow row, string key, SlavePlayerInfo payer) => row.ShowLine(
        CurrencyHelper.GetCurrencyIconName(BaseConfig.Int(TributeConfig)),
        $"{Localization.Format(key)} {UIHelper.FormatAmount(payer.GetTotalCoin())}");

    /// <summary>One's own lord is never safe from a revolt.</summary>
    public static long ProtectionLeft(this SlavePlayerInfo player) =>
        player.Uid == LordProxy.GetInstance().GetLordUid() ? 0 : player.ProtectTime - TimeHelper.GetTimeStamp_UTC();

    /// <summary>
    /// The note takes the button's place and is written even when no time is left, so the caller
    /// checks ProtectionLeft first.
    /// </summary>
    public static void ShowProtection(this RivalRow row, SlavePlayerInfo player) => row.ShowNote(
        $"{Localization.Format("奴隶界面key34")}\n{TimeHelper.GeneralTimeFormat_2Parts_prioritySecond(player.ProtectionLeft())}");
}
