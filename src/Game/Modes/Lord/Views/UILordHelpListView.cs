/*
 * Fills the shared list with slaves to rescue. It sets no refresh price, so the button rests for
 * the day once the free refreshes are used up.
 */
namespace Game.Modes.Lord;

/// <summary>The slaves who call for help, the best offer first, each with the power of the lord to beat.</summary>
public sealed class UILordHelpListView : LordListView
{
    private const int Free = 1;

    protected override (string Title, string Hint, string Attacks) Keys => ("奴隶系统按钮文本7", "奴隶界面key18", "奴隶界面key3");

    protected override Message<List<SlavePlayerInfo>> Renewed => MSG_LORD_REFRESH_HELPLIST;

    protected override (int Left, int PerDay) FreeRefreshes => Lord.GetHelpFreeRefreshInfo();

    /// <summary>
    /// The refresh is counted in the request's callback, not on the tap.
    /// </summary>
    protected override void RequestRefresh() =>
        Lord.ReqHelpList(refresh: true, Free, _ => Lord.AddHelpRefreshCount());

    /// <summary>
    /// Equal offers go by the earlier call: 500 sent at time 10 comes before 500 sent at 20, and
    /// both before 0.
    /// </summary>
    protected override IEnumerable<SlavePlayerInfo> Order(List<SlavePlayerInfo> players) =>
        players.OrderByDescending(player => player.HelpDiamond).ThenBy(player => player.SendHelpTime);

    protected override void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        var lord = Localization.Format("奴隶界面key5", NickName.Literal(player.LordName ?? ""));
        var offer = $"{Localization.Format("奴隶界面key32")} {(player.HelpDiamond > 0 ? player.HelpDiamond : "--")}";
        // Replaces the slave's own power, which ShowPlayer wrote just before, since the fight is
        // against the lord.
        row.ShowPower((OperationData)player.LordPower, ownPower);
        var icon = player.HelpDiamond > 0 ? CurrencyHelper.GetCurrencyIconName(UILordHelpView.Offer.Currency) : null;
        row.ShowLine(icon, $"{offer}    {lord}");
        // The outcome is reported through the callback, once Attack tells whether it was won.
        row.ShowAction("奴隶界面key26", RivalRow.Attack, () =>
            Lord.Attack(player, AttackType.save, won => BIEventHelper.SendSlaveSave(player, won)));
    }
}
