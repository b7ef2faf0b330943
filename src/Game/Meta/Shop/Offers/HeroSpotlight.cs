namespace Game.Meta;

/// <summary>The hero of an offer, cheering above its window; a tap tells more.</summary>
public sealed class HeroSpotlight : Button
{
    private HeroSpotlightComponents Parts => field ??= HeroSpotlightComponents.Bind(this);

    /// <summary>Shows the first hero among a drop's rewards, whole or in pieces, and hides itself when there is none.</summary>
    public void ShowDrop(int dropID) => Show(DropSystem.GetInstance().GetPossibleDrop(dropID).Items
        .Find(item => item.Type is DropContentItemType.Role or DropContentItemType.RolePiece));

    public void ShowRole(int roleID) => Show(new DropResultItem(DropContentItemType.Role, roleID, 1));

    private void Show(DropResultItem? hero)
    {
        Active = hero != null;
        if (hero != null)
        {
            var name = UICommonTools.GetItemName(hero);
            Parts.Hero.ShowRole(hero.ID);
            Parts.Grade.Show(TableDatas.GetLeadGradeName(hero.ID) ?? "");
            Parts.HeroName.Text = hero.Type == DropContentItemType.Role ? name : Localization.Format("role_pieces", hero.Count, name);
            Clicked.Set(() => UICommonTools.ClickDropItem(hero, Position));
        }
    }
}
