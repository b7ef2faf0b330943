namespace Game.Players;

public enum GlobalBuffStatusType
{
    AfterAdd = 0,
    BeforeRemove = 1,

    /// <summary>It goes on, since only a wrong clock had ended it.</summary>
    AfterReturn = 2,
}
