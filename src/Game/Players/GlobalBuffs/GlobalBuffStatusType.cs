namespace Game.Players;

public enum GlobalBuffStatusType
{
    AfterAdd = 0,
    BeforeRemove = 1,
}
