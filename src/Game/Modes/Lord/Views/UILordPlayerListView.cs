/*
 * Fills the list that LordListView drives with players who can be conquered, supplying its texts,
 * refresh terms and the content of each row. No fight starts here: a row's button only opens the
 * relation window.
 */
namespace Game.Modes.Lord;

/// <summary>The players on offer for conquest; a row leads to that player's relation, where the fight begins.</summary>
public sealed class UILordPlayerListView : LordListView
{
    protected override (string Title, string Hint, string Attacks) Keys => ("奴隶系统按钮文本8", "奴隶界面key1", "奴隶界面key2");

    protected override Message<List<SlavePlayerInfo>> Renewed => MSG_LORD_REFRESH_ATTACKLIST;

    protected override (int Left, int PerDay) FreeRefreshes => Lord.GetAttackFreeRefreshInfo();

    protected override (int Currency, int Amount)? RefreshPrice => Lord.GetAttackRefreshCost();

    protected override void RequestRefresh() => Lord.RenewAttackList();

    protected override void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        // The viewer's own lord gets the hostile revolt look, everyone else the peaceful one; both
        // lead to the same click below.
        var (key, face, icon) = player.Uid == Lord.GetLordUid()
            ? ("奴隶系统按钮文本4", RivalRow.Hostile, RivalRow.RevoltIcon)
            : ("奴隶界面key37", RivalRow.Peaceful, RivalRow.LookIcon);
        var lord = Localization.Format(string.IsNullOrEmpty(player.LordName) ? "奴隶界面key38" : "奴隶界面key39");
        row.ShowLine("icon-ft-lord", $"{lord}    {Localization.Format(key)}");
        // A protected player gets a note in place of the button, so the relation window can't be
        // reached through it.
        if (player.ProtectionLeft() > 0)
        {
            row.ShowNote(Localization.Format("奴隶界面key34"));
        }
        else
        {
            row.ShowAction(key, face, () => Lord.ShowRelation(new ServerRank(player)), icon);
        }
    }
}
