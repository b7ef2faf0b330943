namespace Game.Modes.Lord;

/// <summary>The players on offer for conquest; a row leads to that player's relation, where the fight begins.</summary>
public sealed class UILordPlayerListView() : LordListView("conquerablelist", LordProxy.ATTACK_REFRESH_COUNT_ID)
{
    protected override (string Title, string Hint) Keys => ("奴隶系统按钮文本8", "奴隶界面key1");

    protected override void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        row.Show(player, ownPower);
        row.ShowLine("icon-ft-lord", Localization.Format(player.LordUid.Length == 0 ? "奴隶界面key38" : "奴隶界面key39"));
        if (player.ProtectionLeft() > 0)
        {
            row.ShowProtection(player);
            return;
        }

        var (key, face) = Lord.IsMyLord(player.Uid) ? ("奴隶系统按钮文本4", RivalRow.Hostile) : ("奴隶界面key37", RivalRow.Peaceful);
        row.ShowAction(key, face, () => Lord.ShowRelation(player.Uid));
    }
}
