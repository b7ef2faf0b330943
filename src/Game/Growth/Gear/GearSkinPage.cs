/*
 * Shows a list of skins with details of the chosen one, working on whatever IGearSkins it is
 * given. Open must come first, as it stores that source and makes the first Refresh. Refresh reads
 * the list anew, settles the selection, fills the cells, price and buttons, and raises Shown.
 * Selecting, switching and a successful raise end in another Refresh.
 */
namespace Game.Growth;

/// <summary>Lists skins, explains the chosen one, and unlocks, stars and wears it.</summary>
public sealed class GearSkinPage : Widget
{
    private IGearSkins _skins = null!;
    private int _selectedID;

    /// <summary>Raised whenever the page has been filled, with the skin to put on the stage.</summary>
    public Signal<GearSkin> Shown { get; } = new();

    /// <summary>
    /// Raised only after a successful unlock or star, when the page already shows the result.
    /// </summary>
    public Signal Raised { get; } = new();

    private GearSkinPageComponents Parts => field ??= GearSkinPageComponents.Bind(this);

    /// <param name="selectedID">The skin to start with; the first one if the list has none of that id.</param>
    public void Open(IGearSkins skins, int selectedID = 0)
    {
        (_skins, _selectedID) = (skins, selectedID);
        (Parts.BonusTitle.Key, Parts.SkillTitle.Key) = (skins.Texts.Bonus, skins.Texts.Skill);
        Parts.Bonus.Format = skins.Texts.Format;
        Refresh();
        // Comes after Refresh, when the list is filled, and is not repeated by later refreshes.
        Parts.Skins.Parent.Cascade();
    }

    public void Refresh()
    {
        var skins = _skins.List();
        // An id that is not in the list falls back to the first skin, so the list must not be
        // empty.
        var selected = skins.Find(skin => skin.ID == _selectedID) ?? skins[0];
        // Written back before the cells are drawn, since ShowCell marks the chosen one by this id.
        _selectedID = selected.ID;
        Parts.Skins.Show(skins, ShowCell);
        Parts.Bonus.Show(selected.Bonus.AttributeID, selected.Bonus.Value, selected.NextBonus);
        Parts.Skill.Show(selected.Skill.ID, selected.Skill.Level, selected.Skill.Condition, selected.Skill.Icon);
        ShowPrice(selected);
        ShowActions(selected);
        Shown.Raise(selected);
    }

    private void ShowCell(GearSkinPageComponents.Skin cell, GearSkin skin)
    {
        cell.Root.Name = $"Skin{skin.ID}";
        cell.Card.Show(skin.Look);
        cell.Card.IsLocked = !skin.IsOwned;
        cell.Card.IsChosen = skin.ID == _selectedID;
        cell.Stars.SetStarNum(skin.Star);
        cell.Worn.Active = skin.IsWorn;
        cell.Dot.ActiveValue = skin.CanBeRaised;
        cell.Card.Clicked.Set(() =>
        {
            _selectedID = skin.ID;
            Refresh();
        });
    }

    private void ShowActions(GearSkin skin)
    {
        Parts.Switch.Active = skin.IsOwned;
        Parts.Switch.Key = skin.IsWorn ? "神器UIkey3" : "神器UIkey6";
        Parts.Switch.Clicked.Set(() =>
        {
            _skins.Switch(skin);
            Refresh();
        });
        Parts.Buy.Active = !skin.IsOwned && skin.Product.Length > 0;
        if (Parts.Buy.Active)
        {
            Parts.Buy.ShowProduct(skin.Product);
            Parts.Buy.Clicked.Set(() => _skins.Buy(skin));
        }

        Parts.Raise.Active = skin.NextBonus != null;
        Parts.Raise.Key = skin.IsOwned ? _skins.Texts.Raise : _skins.Texts.Unlock;
        Parts.Raise.Clicked.Set(() => Raise(skin));
        Parts.RaiseDot.ActiveValue = skin.CanBeRaised;
    }

    private void ShowPrice(GearSkin skin)
    {
        // At the top the price is that of the last star, so a text takes the place of the count;
        // otherwise 3 owned of 5 reads "3/5".
        var (price, isTop) = (skin.Price, skin.NextBonus is null);
        Parts.Material.Show(DropContentItemType.CommonItem, price.ItemID);
        Parts.Material.Clicked.Set(() => _skins.Explain(skin, Parts.Material.Position));
        Parts.MaterialName.Text = price.Look.Name;
        Parts.Count.Text = isTop ? Localization.Format("商店界面文字key12") : $"{price.Owned}/{price.Count}";
        Parts.Count.Color = UIHelper.PriceColor(isTop || price.IsAffordable);
    }

    private void Raise(GearSkin skin)
    {
        // A refused raise leaves the page as it is. The skin is a snapshot, so success needs a
        // fresh list.
        if (_skins.Raise(skin))
        {
            UIManager.GetInstance().PlayOneShot("promote");
            Refresh();
            Raised.Raise();
        }
    }
}
