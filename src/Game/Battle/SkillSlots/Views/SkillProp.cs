namespace Game.Battle;

/// <summary>A slot skill as the screens show it: its rows, and how far it has come in one set of props.</summary>
public sealed record SkillProp(PropTableData Row, int Level, int Copies, int CopiesNeeded, bool IsOwned, bool CanUpgrade)
{
    public int ID => Row.id;

    public SkillData? Data => SkillConfig.GetSkillData(ID);

    /// <summary>Null for an id without a prop row.</summary>
    public static SkillProp? Of(int skillId, PropGrowthSystem props)
    {
        if (props.tableDatas.GetPropTableData(skillId) is not { } row)
        {
            return null;
        }

        var (level, copies) = props.ProxyLogic.GetPropLevel_CountItem(skillId);
        var needed = props.tableDatas.GetNeededCount_By_IntensifyProp(GameConstants.PROP_TYPE_SKILL, level);
        return new SkillProp(row, level, copies, needed, props.OwnOneProp(skillId), props.EnableUpgrade(skillId));
    }

    public void ShowCopies(Slider bar, Label text)
    {
        bar.FillSprite = Art.Get(CanUpgrade ? "ui-fill-hp" : UIPropItemView.FillImageName_normal);
        bar.Value = CopiesNeeded > 0 ? Math.Min(1, (float)Copies / CopiesNeeded) : 1;
        text.Text = $"{Copies}/{CopiesNeeded}";
    }
}
