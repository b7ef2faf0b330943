namespace Game.Growth;

/// <summary>The skins of one kind of gear, for a <see cref="GearSkinPage"/>.</summary>
public interface IGearSkins
{
    GearSkinTexts Texts { get; }

    List<GearSkin> List();

    /// <summary>Unlocks a skin or adds a star to it.</summary>
    bool Raise(GearSkin skin);

    /// <summary>Wears a skin, or takes it off if it is worn.</summary>
    void Switch(GearSkin skin);

    /// <summary>Buys the product of a skin that has one.</summary>
    void Buy(GearSkin skin)
    {
    }

    /// <summary>Explains the material beside the place where it was tapped.</summary>
    void Explain(GearSkin skin, Vector2 point) => UITipsHelper.DisplayTips(UITipsType.CommonItem, skin.Price.ItemID, point);
}
