/*
 * Fills a card from an altar's table row, its hero and its computed yield. SetEntity keeps no
 * reference to the altar, so callers pass it again after a change of level or hero.
 */
namespace Game.Modes.Stronghold;

/// <summary>An altar's card: who serves there, whether that suits it, and what it yields.</summary>
public sealed class UIStrongholdItem : Widget
{
    private UIStrongholdItemComponents Parts => field ??= UIStrongholdItemComponents.Bind(this);

    public void SetEntity(StrongholdEntity altar)
    {
        var element = Rows<ElementRow>.Get(altar.Row.CollectionId);
        Parts.Pedestal.Show(altar.Row.Pedestal);
        Parts.ElementIcon.Show(element.Res);
        Parts.ElementName.Format("stronghold_suits", Localization.Format(element.Key));
        Parts.RoleMount.ShowRole(altar.troopId);
        Parts.RoleMount.SetScale(altar.troop.scale);
        Parts.Title.Text = $"Lv.{altar.level}  {Localization.Format(altar.Row.AltarTitleKey)}";
        Parts.Description.Key = altar.Row.AltarKey;
        Parts.RequiredLevel.Format("祭坛更换角色适合等级文字", LevelText(altar));
        (Parts.Buff.Active, Parts.Debuff.Active) = (altar.HaveBuff(), altar.HaveDebuff());
        (Parts.BuffE.Active, Parts.DebuffE.Active) = (altar.HaveBuff_E(), altar.HaveDebuff_E());
        Parts.Multiplier5.Active = altar.HaveBuff_E();
        // Reads ×1 for an empty altar. The format drops a trailing zero, so 1.5 gives ×1.5 and 2
        // gives ×2.
        Parts.Match.Text = FormattableString.Invariant($"×{altar.troop.GetMultiplier(altar.Row.CollectionId):0.#}");
        SetOutput(altar);
    }

    /// <summary>
    /// With nobody posted only the required level appears; otherwise MarkLevel's text for the hero
    /// comes first, then a slash and the requirement.
    /// </summary>
    private static string LevelText(StrongholdEntity altar) => !altar.HaveTroop() ? $"{altar.Row.LvRequire}"
        : $"{altar.Row.MarkLevel(altar.troop.level)}/{altar.Row.LvRequire}";

    private void SetOutput(StrongholdEntity altar)
    {
        // Invariant formatting keeps the decimal sign a point whatever the player's culture.
        Parts.DeltaTime.Format("祭坛属性文字1", FormattableString.Invariant($"{altar.GetDeltaTime():0.#}"));
        Parts.DeltaValue.Text = FormattableString.Invariant($"{altar.GetDeltaValue().ToFloat():0.#}");
        Parts.Capacity.Text = UIHelper.FormatAmount(altar.GetCapacity().Round());
    }
}
