namespace Game.Modes.Dungeons;

public sealed class UIEndlessDungeonMainModel(bool challengeSuccess = false) : UIModel
{
    public bool ChallengeSuccess { get; } = challengeSuccess;
}
