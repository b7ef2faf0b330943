namespace Game.Players;

/// <summary>The left half of a leaderboard or member row: portrait, name, fighting capacity and one more line.</summary>
public sealed class PlayerSummary : Row
{
    public HeadIcon HeadButton => Parts.Head;

    private PlayerSummaryComponents Parts => field ??= PlayerSummaryComponents.Bind(this);

    public void RefreshUI(PlayerLook player, OperationData power, string info = "")
    {
        Parts.Head.Show(player);
        Parts.PlayerName.Show(player);
        Parts.Power.Text = UIHelper.FormatAmount(power);
        UIHelper.SetText(Parts.Info, info);
    }
}
