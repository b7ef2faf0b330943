namespace Game.Modes.Arena;

/// <summary>Victory or defeat in the arena.</summary>
public sealed class UIArenaResultView : UIFightResultView
{
    public override UIModel CreateSample() => new UIArenaResultModel(SampleFight.Create(), ArenaFromType.Challenge, passPoints: 20);
}
