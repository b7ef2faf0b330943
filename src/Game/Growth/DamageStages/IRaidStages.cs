/// <summary>A raid that brings HP stages of its own, one box each, and whose boss grows stronger with every one.</summary>
public interface IRaidStages
{
    /// <summary>The stages of the boss about to be fought.</summary>
    IEnumerable<RocketInstanceAwardTableData> Stages { get; }

    void UpdateEquipSkillLv(RocketInstanceAwardTableData stage);
}
