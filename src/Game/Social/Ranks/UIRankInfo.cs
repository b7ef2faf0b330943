/// <summary>One row of a leaderboard. A tap shows that player.</summary>
public sealed class UIRankInfo : Button
{
    private static readonly string[] Metals = ["text-gold", "common", "legendary-dark"];

    private UIRankInfoComponents Parts => field ??= UIRankInfoComponents.Bind(this);

    /// <summary>Shows the player at a position, counted from 0.</summary>
    public void Refresh(int index, RankType rankType, ServerRank rank)
    {
        var uid = rank.Uid ?? "";
        ShowPlayer(PlayerLook.Of(uid, rank), rank.FightPower, rankType);
        Parts.RankInfo.Text = rank.GetInfo();
        Parts.Unlisted.Active = false;
        Parts.Medal.Active = index < Metals.Length;
        Parts.RankValue.Active = !Parts.Medal.Active;
        Parts.RankValue.Text = Parts.MedalValue.Text = $"{index + 1}";
        Parts.Medal.Color = Theme.ColorOf(Metals[Math.Min(index, Metals.Length - 1)]);
    }

    /// <summary>Shows the player themselves without a rank; that they are unlisted is said only once it is known.</summary>
    public void RefreshUnlisted(RankType rankType, bool isKnown)
    {
        ShowPlayer(PlayerLook.Own, null, rankType);
        Parts.RankInfo.Text = isKnown ? Localization.Format("排行榜未上榜") : "";
        Parts.Unlisted.Active = true;
        Parts.Medal.Active = Parts.RankValue.Active = false;
    }

    private void ShowPlayer(PlayerLook player, FightData? power, RankType rankType)
    {
        // The server knows the player's own power only as of their last upload.
        var isOwn = player.Uid == User.UserID;
        Parts.Player.RefreshUI(player, isOwn ? Player.GetInstance().GetCurrentFCV() : (OperationData)power);
        Parts.OwnMark.Active = isOwn;
        Clicked.Set(OnClickHead);
        Parts.Player.HeadButton.Clicked.Set(OnClickHead);

        void OnClickHead()
        {
            if (player.Uid != "")
            {
                PvpPlayerInfo.Request(player.Uid, rankType);
            }
        }
    }
}
