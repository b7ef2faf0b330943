namespace Game.Meta;

/// <summary>The hero of an offer, cheering above its window; a tap tells more.</summary>
public sealed class HeroSpotlight : Button
{
    private HeroSpotlightComponents Parts => field ??= HeroSpotlightComponents.Bind(this);

    /// <summary>Shows the first hero among a drop's rewards, and hides itself when there is none.</summary>
    public void ShowDrop(int dropID) =>
        ShowRole(DropSystem.GetInstance().GetPossibleDrop(dropID).Items.Find(item => item.Type == DropContentItemType.Role)?.ID ?? 0);

    public void ShowRole(int roleID)
    {
        Active = roleID > 0;
        if (Active)
        {
            var hero = new DropResultItem(DropContentItemType.Role, roleID, 1);
            Parts.Hero.ShowRole(roleID);
            Parts.Grade.Show(TableDatas.GetLeadGradeName(roleID) ?? "");
            Parts.HeroName.Text = UICommonTools.GetItemName(hero);
            Clicked.Set(() => UICommonTools.ClickDropItem(hero, Position));
        }
    }
}
