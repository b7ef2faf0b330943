/*
 * Tells whether an item can be used; only Shortage makes the game's screen offer a purchase.
 */
namespace Game.Events.Stomp;

public enum SkillCastStatus
{
    Ready = 0,
    Unsuitable = 1,
    CoolDown = 2,
    Shortage = 3,
}
