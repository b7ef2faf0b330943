/// <summary>The chapter map that a city-war battle was started from.</summary>
public interface ICityWarMode
{
    void ActivateBuffs();

    void DeactivateBuffs();

    /// <summary>Takes the fallen roles out of the chapter's team and reports the battle.</summary>
    void RecordBattle(int levelID, bool isWon);
}
