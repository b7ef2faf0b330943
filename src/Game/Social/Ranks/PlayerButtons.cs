namespace Game.Social;

public static class PlayerButtons
{
    /// <summary>Lets a tap on a face or row show its player in the way of a board, unless it is nobody's or one's own.</summary>
    public static void ShowsPlayer(this PictureButton button, RankType rankType, string? uid) =>
        button.Clicked.Set(string.IsNullOrEmpty(uid) || uid == User.UserID ? null : () => ShowProfile(rankType, uid));

    private static void ShowProfile(RankType rankType, string uid)
    {
        if (RankSystem.GetInstance().GetBoard(rankType) is { } board)
        {
            board.ShowPlayer(uid);
        }
        else
        {
            PvpPlayerInfo.Request(uid, rankType);
        }
    }
}
