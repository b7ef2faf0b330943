/*
 * Tells the moment after an addition from the one before a removal.
 */
namespace Game.Growth;

public enum GlobalBuffStatusType
{
    AfterAdd = 0,
    BeforeRemove = 1,
}
