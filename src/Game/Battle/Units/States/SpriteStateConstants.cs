/*
 * Numbers the states for registering them and for naming a transition's target, so no two may
 * share a value.
 */
namespace Game.Battle;

/// <summary>The ids of a unit's states.</summary>
public static class SpriteStateConstants
{
    public const int StateID_Root = 0;
    public const int StateID_Preparing = 1;
    public const int StateID_Playing = 2;
    public const int StateID_Dying = 3;
    public const int StateID_MonsterEnter = 4;
    public const int StateID_Suspending = 5;
    public const int StateID_End = 6;
}
