namespace Game.Events.Holy;

/// <summary>Something that gains levels and then a stage or star. An empty text means done or possible, any other is the refusal.</summary>
public interface IUIBoostButtonSubviewModel
{
    bool fullLevel { get; }

    bool fullStage { get; }

    string LevelUp();

    string StageUp();

    string CanLevelUp();

    string CanStageUp();
}
