namespace Game.Modes.Lord;

/// <summary>The players on offer for conquest; a row leads to that player's relation, where the fight begins.</summary>
public sealed class UILordPlayerListView : LordListView
{
    private const int Free = 1;
    private const int Paid = 2;

    protected override (string Title, string Hint, string Attacks) Keys => ("奴隶系统按钮文本8", "奴隶界面key1", "奴隶界面key2");

    protected override Message<List<SlavePlayerInfo>> Renewed => MSG_LORD_REFRESH_ATTACKLIST;

    protected override (int Left, int PerDay) FreeRefreshes => Lord.GetAttackFreeRefreshInfo();

    protected override (int Currency, int Amount)? RefreshPrice => Lord.GetAttackRefreshCost();

    protected override void RequestRefresh(bool isFree, Action onList) => Lord.ReqAttackList(refresh: true, isFree ? Free : Paid, _ =>
    {
        onList();
        Lord.AddAttackRefreshCount();
    });

    protected override void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        row.ShowLine("icon-ft-lord", Localization.Format(string.IsNullOrEmpty(player.LordName) ? "奴隶界面key38" : "奴隶界面key39"));
        if (player.ProtectionLeft() > 0)
        {
            row.ShowProtection(player);
            return;
        }

        var (key, face) = player.Uid == Lord.GetLordUid() ? ("奴隶系统按钮文本4", RivalRow.Hostile) : ("奴隶界面key37", RivalRow.Peaceful);
        row.ShowAction(key, face, () => Lord.ShowRelation(new ServerRank(player)));
    }
}
