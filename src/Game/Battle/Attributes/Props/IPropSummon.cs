/// <summary>What random-prop rewards need of the summons, which plug themselves in through <see cref="PropTableDatas.Summon"/>.</summary>
public interface IPropSummon
{
    /// <summary>A quality by the odds of the player's summon level for the type.</summary>
    int GetRandomQuality(int propType);

    void AddSummonTimes(int propType, int times);

    void CheckSummonUpgrade();
}
