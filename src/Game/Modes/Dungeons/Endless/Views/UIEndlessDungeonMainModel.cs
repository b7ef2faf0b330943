namespace Game.Modes.Dungeons;

public sealed class UIEndlessDungeonMainModel(bool challengeSuccess = false) : UIModel
{
    public bool ChallengeSuccess { get; } = challengeSuccess;

    /// <summary>Whether the team walks into its layer when the screen opens.</summary>
    public bool PlayEnterSceneAniamtion { get; init; }
}
