namespace Game.Modes.Towers;

/// <summary>A weak spot of a layer's defenders. It has a skill for each slot, as a hero carries no skill twice.</summary>
[Table("tower_buff")]
public sealed record TowerBuffTableData(
    int ID,
    int Skill1,
    int Skill2,
    int Skill3,
    int Skill4,
    [Field("Free_weight")] int freeProbability,
    [Field("Pay_weight")] int payProbability,
    [Field("Buff_color")] int quality)
{
    public int GetSkillId(int slot) => slot switch
    {
        0 => Skill1,
        1 => Skill2,
        2 => Skill3,
        3 => Skill4,
        _ => 0,
    };
}
