using Protocol;

namespace Server.Players;

/// <summary>Cuts what a client says of its player to what the game itself allows, before others get it.</summary>
public static class ShownTexts
{
    private const int LongestId = 20;
    private const int LongestAddress = 1000;

    public static string Name(string text) => Cut(text, PvpPlayerInfoModel.LongestNickName);

    /// <summary>An id of a picture, a frame or a colour.</summary>
    public static string Id(string text) => Cut(text, LongestId);

    public static string Address(string text) => Cut(text, LongestAddress);

    private static string Cut(string text, int length) => text.Length > length ? text[..length] : text;
}
