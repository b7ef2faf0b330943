namespace Game.Battle;

/// <summary>Hands the level stores to the play states.</summary>
public sealed class LevelModelHandler : SingletonObject<LevelModelHandler>
{
    public LevelSystemContext FormatForLSC() => new(LevelData.GetInstance(), LevelReminder.GetInstance());
}
