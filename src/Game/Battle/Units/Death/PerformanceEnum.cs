namespace Game.Battle;

/// <summary>The kinds of items in a death show. A show holds at most one each of Animation and the kinds after it.</summary>
public enum PerformanceEnum
{
    Effect = 0,
    FollowingEffect = 1,
    Sound = 2,
    Drop = 3,
    Animation = 4,
    JumpingOffBuilding = 5,
    FlyByStriking = 6,
    TimeWaitting = 7,
}
