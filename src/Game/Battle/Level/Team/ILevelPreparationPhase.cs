namespace Game.Battle;

/// <summary>Brings the fighting role's company into an area.</summary>
public interface ILevelPreparationPhase
{
    void Execute(Area area, int currentEpisodeMode);
}
