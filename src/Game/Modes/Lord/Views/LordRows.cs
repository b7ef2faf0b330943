namespace Game.Modes.Lord;

/// <summary>The lines that the lord screens write into a player's row.</summary>
public static class LordRows
{
    public static void ShowTribute(this RivalRow row, string key, SlavePlayerInfo payer) =>
        row.ShowLine("icon-gold", $"{Localization.Format(key)} {UIHelper.FormatAmount((OperationData)payer.TotalCoin)}");

    /// <summary>One's own lord is never safe from a revolt.</summary>
    public static long ProtectionLeft(this SlavePlayerInfo player) =>
        LordProxy.GetInstance().IsMyLord(player.Uid) ? 0 : player.ProtectTime - TimeHelper.GetTimeStamp_UTC();

    public static void ShowProtection(this RivalRow row, SlavePlayerInfo player) => row.ShowNote(
        $"{Localization.Format("奴隶界面key34")}\n{TimeHelper.GeneralTimeFormat_2Parts_prioritySecond(player.ProtectionLeft())}");
}
