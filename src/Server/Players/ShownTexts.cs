namespace Server.Players;

/// <summary>Cuts what a client says of its player to what the game itself allows, before others get it.</summary>
public static class ShownTexts
{
    private const int LongestId = 20;

    public static string Name(string text) => VisibleName.Of(Cut(text, PvpPlayerInfoModel.LongestNickName));

    /// <summary>An id of a picture, a frame or a colour.</summary>
    public static string Id(string text) => Cut(text, LongestId);

    public static void Check(HeadInfo look)
    {
        // Whoever looks at the player would fetch the picture, and a client can name any address, also one in that person's own network.
        (look.NickName, look.HeadIconUrl) = (Name(look.NickName ?? ""), "");
        (look.HeadIconId, look.HeadFrameId) = (Id(look.HeadIconId ?? ""), Id(look.HeadFrameId ?? ""));
        (look.TitleFrameId, look.NickNameColorId) = (Id(look.TitleFrameId ?? ""), Id(look.NickNameColorId ?? ""));
    }

    private static string Cut(string text, int length) => text.Length > length ? text[..length] : text;
}
