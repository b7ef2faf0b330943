namespace Game.Roles;

/// <summary>What a hero wears of one kind. A tap opens the screen of that kind, or says when it will open.</summary>
public sealed class GearSlot : Button
{
    private const float DesignSize = 200;
    private const float EmptyAlpha = 0.4f;

    public bool ShowsTitle { get => Parts.Title.Active; set => Parts.Title.Active = value; }

    private GearSlotComponents Parts => field ??= GearSlotComponents.Bind(this);

    /// <summary>A hero who is not owned has a lock in place of the gear, and no screen for it.</summary>
    public void Show(RoleFeature gear, int roleID, bool isOwned = true)
    {
        var isOpen = gear.IsOpen && isOwned;
        var worn = isOpen ? gear.Worn(roleID) : null;
        Show(worn is null ? "ui-item-free" : "ui-item-" + ItemCard.QualityName(worn.Quality));
        Corner = Width.Pixels / DesignSize;
        Parts.Icon.Show(worn?.Icon ?? gear.Icon);
        Parts.Icon.Grey = worn is null;
        Parts.Icon.Alpha = worn is null ? EmptyAlpha : 1;
        this.RestsFor(isOwned ? null : "prop_not_owned");
        Parts.Padlock.Active = !isOpen;
        Parts.Title.Key = gear.NameKey;
        Parts.Dot.Watch(gear.GetPoint);
        Clicked.Set(() => gear.Open(roleID));
    }
}
