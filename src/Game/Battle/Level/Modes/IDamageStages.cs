/// <summary>Counts the damage of a boss fight into stages, each worth an award box.</summary>
public interface IDamageStages
{
    /// <summary>How much of the present stage's bar is left, from 0 to 1.</summary>
    float currentHpBarProgressValue { get; }

    int awardBoxCount { get; }

    void Reset();

    /// <summary>Loads the stages of a level type; 0 for none.</summary>
    void ResetTable(int levelType);

    void Update();
}
