/*
 * Fills a card either with one piece, through Show, or with an empty slot, through ShowEmptySlot.
 * Both switch between details and hint and share ShowCopies for the upgrade progress. Show takes
 * level and copies from PropProxy and ends with CompareWithWorn, which sets the piece's wearing
 * bonus against that of the worn piece of the same type.
 */
namespace Game.Growth;

/// <summary>One piece of equipment with its level, copies and bonuses, compared with the piece that is worn.</summary>
public sealed class EquipmentInfo : Widget
{
    private EquipmentInfoComponents Parts => field ??= EquipmentInfoComponents.Bind(this);

    private static EquipmentSystem Equipment => SystemsManager.GetInstance().EquipmentSystem;

    public void ShowEmptySlot(int equipmentType)
    {
        ShowDetails(false);
        Parts.Icon.ShowEmptySlot(IconOf(equipmentType));
        Parts.Icon.IsShadow = true;
        Parts.Rays.Active = false;
        // Level 1 makes the empty card show the need of the first upgrade, with 0 copies towards
        // it.
        ShowCopies(level: 1, copies: 0);
    }

    /// <summary>An id that is no equipment leaves the card as it is.</summary>
    public void Show(int equipmentID)
    {
        // Both lookups come before the first change, so a failed one cannot leave a half-filled
        // card.
        if (Equipment.tableDatas[equipmentID] is not { } piece
            || PropTableDatas.GetInstance().GetPropTableData(equipmentID) is not { } prop)
        {
            return;
        }

        var (level, copies) = PropProxy.GetInstance().GetPropLevel_CountItem(equipmentID);
        ShowDetails(true);
        Parts.Icon.Show(prop);
        Parts.Icon.IsShadow = false;
        Parts.Rays.Active = prop.qualityTableData.effect01.Length > 0;
        Parts.Kind.Show(IconOf(piece.type));
        Parts.Title.Key = prop.nameKey;
        Parts.Quality.Text = prop.qualityTableData.ColoredName;
        Parts.Level.Text = UIHelper.FormatLevel(level);
        Parts.OwningName.Text = Parts.WearingName.Text = piece.attributeParamtersMark.name;
        Parts.OwningValue.Text = Signed(prop.HavingBonus(0, level));
        ShowCopies(level, copies);
        CompareWithWorn(piece);
    }

    private static string IconOf(int equipmentType) => equipmentType == GameConstants.EQUIPMENT_TYPE_WEAPON ? "icon-sword" : "icon-shield";

    /// <summary>
    /// The sign is written apart from the absolute value: -0.05 gives "-" and 5, and 0 gets "+".
    /// </summary>
    private static string Signed(float bonus) => $"{(bonus < 0 ? '-' : '+')}{ConvertUnitHelper.ConvertUnit(Math.Abs(bonus) * 100, 2)}%";

    private void ShowDetails(bool shown)
    {
        Parts.Details.Active = shown;
        Parts.Hint.Active = !shown;
    }

    private void ShowCopies(int level, int copies)
    {
        var needed = PropTableDatas.GetInstance().GetNeededCount_By_IntensifyProp(GameConstants.PROP_TYPE_EQUIPMENT, level);
        // Reaching the need is enough to change the fill: 5 of 5 does, while 4 of 5 gives 0.8.
        Parts.Copies.FillSprite = Art.Get(copies >= needed ? "ui-fill-hp" : UIPropItemView.FillImageName_normal);
        Parts.Copies.Value = (float)copies / needed;
        Parts.Count.Text = $"{copies}/{needed}";
    }

    private void CompareWithWorn(EquipmentTableData piece)
    {
        var worn = Equipment.GetWearingEquipmentID(piece.type);
        var bonus = Equipment.GetWearingBonus(piece.id);
        // With an empty slot the worn bonus is 0, so the difference is the whole bonus. A bonus of
        // 0.5 against 0.25 turns the arrow up; the worn piece itself gives 0, which hides arrow
        // and difference.
        var difference = bonus - Equipment.GetWearingBonus(worn);
        Parts.WearingValue.Text = worn > 0 ? Signed(bonus) : Localization.Format("装备界面文字key09");
        Parts.Difference.Active = Parts.Arrow.Active = difference != 0;
        Parts.Difference.Text = Signed(difference);
        Parts.Difference.Color = Parts.Arrow.Color = Theme.ColorOf(difference > 0 ? "text-up" : "relic");
        Parts.Arrow.LocalRotation = difference > 0 ? 0 : 180;
    }
}
