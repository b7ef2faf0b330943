namespace Game.Growth;

public enum LvUpResultCode
{
    Other = -1,
    Success = 0,

    /// <summary>A merge would raise the limit.</summary>
    LvLimit = 1,
    LvLimitMax = 2,
    NotEnough = 3,
}
