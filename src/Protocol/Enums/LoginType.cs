namespace Protocol.@enum;

/// <summary>The platforms a player can sign in with.</summary>
public enum LoginType
{
    Apple = 0,
    Facebook = 1,
    Line = 2,
    Twitter = 3,
    Google = 4,
    GooglePlay = 5,
    GameCenter = 6,
    Guest = 9,
    GameDebug = 10,
}
