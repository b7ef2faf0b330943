namespace Game.Battle;

/// <summary>A slot skill as the screens show it: its rows, and how far it has come in one set of props.</summary>
public sealed record SkillProp(PropTableData Row, int Level, float CopiesShare, string CopiesText, bool IsOwned, bool CanUpgrade)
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

        var (share, copies) = props.CopiesOf(skillId);
        var level = props.ProxyLogic.GetPropLevel(skillId);
        return new SkillProp(row, level, share, copies, props.OwnOneProp(skillId), props.EnableUpgrade(skillId));
    }

    public void ShowCopies(Slider bar, Label text)
    {
        bar.FillSprite = Art.Get(CanUpgrade ? "ui-fill-hp" : UIPropItemView.FillImageName_normal);
        bar.Value = Math.Min(1, CopiesShare);
        text.Text = CopiesText;
    }
}
