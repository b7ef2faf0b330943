namespace Game.Modes.Lord;

/// <summary>The slaves who call for help, the best offer first, each with the power of the lord to beat.</summary>
public sealed class UILordHelpListView() : LordListView("seekhelplist", LordProxy.HELP_REFRESH_COUNT_ID)
{
    protected override (string Title, string Hint) Keys => ("奴隶系统按钮文本7", "奴隶界面key18");

    protected override IEnumerable<SlavePlayerInfo> Order(List<SlavePlayerInfo> players) =>
        players.OrderByDescending(player => player.HelpDiamond).ThenBy(player => player.SendHelpTime);

    protected override void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower)
    {
        var lord = Localization.Format("奴隶界面key5", NickName.Literal(player.LordName ?? ""));
        row.Show(player, ownPower, player.LordPower);
        row.ShowLine("icon-diamond", $"{(player.HelpDiamond > 0 ? player.HelpDiamond : "--")}    {lord}");
        row.ShowAction("奴隶界面key26", RivalRow.Attack, () =>
            Lord.Attack(player, AttackType.save, won => BIEventHelper.SendSlaveSave(player, won)));
    }
}
