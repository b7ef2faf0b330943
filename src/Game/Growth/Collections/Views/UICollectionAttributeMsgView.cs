namespace Game.Growth;

/// <summary>Everything that one constellation gives now.</summary>
public sealed class UICollectionAttributeMsgView : UIBaseView<UICollectionAttributeMsgComponents, UICollectionInfoModel>
{
    public static string Describe((AttributeParametersMark Mark, float Value) bonus) =>
        $"{AttributeMsgTableData.GetName(bonus.Mark.affectedAttributeID)} <color=#2F9A4F>+{bonus.Value * 100:F2}%</color>";

    public override UIModel CreateSample() => new UICollectionInfoModel(Rows<CollectionGroupTableData>.All[0].id);

    protected override void RefreshLocalizationFunction()
    {
        var systems = SystemsManager.GetInstance();
        var group = Rows<CollectionGroupTableData>.Get(Model.ID);
        var forStars = group.BonusesAt(systems.CollectionBuffSystem.GetStarCount(group.id)).Where(bonus => bonus.Mark.IsValid)
            .Select(bonus => (Icon: "icon-star", Key: "星座奖励标题", Bonus: bonus));
        var forHeroes =
            from hero in @group.Heroes
            let role = RoleTableDatas.GetInstance().roleTableDatas[hero.id]
            let level = systems.roleSystem.GetRole_Level_Exp(hero.id).Level
            let bonus = hero.HavingBonuses(level)[0]
            select (Icon: role.smallIcon, Key: role.roleNameKey, Bonus: (bonus.Mark, level > 0 ? bonus.Value : 0));
        Ui.Lines.Show([.. forStars, .. forHeroes], static (line, source) =>
        {
            line.Icon.Show(source.Icon);
            line.Source.Key = source.Key;
            line.Bonus.Text = Describe(source.Bonus);
        });
    }
}
