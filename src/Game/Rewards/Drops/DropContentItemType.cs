namespace Game.Rewards;

/// <summary>The kinds of reward. The numbers are stored in tables and sent by the server.</summary>
public enum DropContentItemType
{
    None = 0,
    Currency = 1,
    Item = 2,
    Role = 3,
    HookCurrency = 4,
    SpecialProducts = 5,
    Buff = 6,
    FishingBait = 7,
    HolyPiece = 8,
    RolePiece = 9,
    ActivityMystic = 10,
    Avatar = 11,
    WingAvatar = 12,
    CommonItem = 20,
    RandomCommonItem = 21,
}
