/*
 * Lists two kinds of bonus for the constellation in Model.ID: those its stars give, then those of
 * its heroes. Both are shaped into the same tuple of icon, key and bonus, so that one row template
 * can show them in a single list. Describe turns a bonus into text, and UICollectionInfoView uses
 * it too.
 */
namespace Game.Growth;

/// <summary>Everything that one constellation gives now.</summary>
public sealed class UICollectionAttributeMsgView : UIBaseView<UICollectionAttributeMsgComponents, UICollectionInfoModel>
{
    public static string Describe(TableAttributeValue bonus)
    {
        // The value is a fraction shown as a percentage: 0.125 reads "+12.50%", while exactly 0
        // reads "+0%" without decimals.
        var amount = bonus.Value == 0 ? "0" : $"{bonus.Value * 100:F2}";
        return $"{AttributeMsgTableData.GetName(bonus.Mark.affectedAttributeID)} {RoleTexts.Gain($"+{amount}%")}";
    }

    public override UIModel CreateSample() =>
        new UICollectionInfoModel(Rows<CollectionGroupTableData>.All.MaxBy(group => group.RoleIDs.Count)!.id);

    protected override void RefreshLocalizationFunction()
    {
        var collections = SystemsManager.GetInstance().CollectionBuffSystem;
        var forStars = collections.GetAttributeAdditionByGroup(Model.ID)
            .Select(bonus => (Icon: "icon-star", Key: "星座奖励标题", Bonus: bonus));
        var forHeroes =
            from hero in collections.GetHeroAttributeAdditionByGroup(Model.ID)
            let role = RoleTableDatas.GetInstance().roleTableDatas[hero.RoleID]
            select (Icon: role.smallIcon, Key: role.roleNameKey, hero.Bonus);
        Ui.Lines.Show([.. forStars, .. forHeroes], static (line, source) =>
        {
            line.Icon.Show(source.Icon);
            line.Source.Key = source.Key;
            line.Bonus.Text = Describe(source.Bonus);
        });
    }
}
