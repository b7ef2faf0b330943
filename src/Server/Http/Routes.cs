namespace Server.Http;

/// <summary>Where each of the server's faces lives, besides the archive service.</summary>
public static class Routes
{
    public const string Login = "/login/";
    public const string Chat = "/chat/";
    public const string Game = "/game";
    public const string Content = "/QV/";
    public const string ClientInfo = "/json/";
}
