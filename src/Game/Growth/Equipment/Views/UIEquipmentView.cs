/*
 * Runs the window of one equipment slot, given by the model. Opening selects the worn piece, and
 * Refresh draws the bonus sum, the cells and then the card and buttons for _selectedID. Clicking a
 * cell, wearing and upgrading change the selection or the game state and then call Refresh again.
 * Wearing goes through EquipmentSystem and upgrades through its PropGrowthSystem.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The weapons or the shields: choose what to wear, and upgrade one piece or all.</summary>
public sealed class UIEquipmentView : UIBaseView<UIEquipmentComponents, UIEquipmentModel>
{
    // The guide goes on behind this window once the piece is worn.
    private static readonly int[] GuideStepsThatEndHere = [1209, 1214];

    /// <summary>
    /// Is 0 after opening with an empty slot, until a cell is clicked.
    /// </summary>
    private int _selectedID;

    protected override UIEquipmentModel DefaultModel => new(EQUIPMENT_TYPE_WEAPON);

    private static EquipmentSystem Equipment => SystemsManager.GetInstance().EquipmentSystem;

    private static PropGrowthSystem Props => Equipment.PropGrowthSystem;

    private int Slot => Model.EquipmentType;

    public override UIModel CreateSample()
    {
        // Needs at least six weapons, since the ranges take the first three and the next three.
        var weapons = Equipment.tableDatas.OfType(EQUIPMENT_TYPE_WEAPON).Select(piece => piece.id).ToList();
        Props.AddProps(PROP_TYPE_EQUIPMENT, weapons[..3], 7);
        Props.AddProps(PROP_TYPE_EQUIPMENT, weapons[3..6], 1);
        Equipment.Wear(weapons[2]);
        return DefaultModel;
    }

    protected override void OnLoadedFunction()
    {
        // The handlers read _selectedID when they run, so they follow later selections.
        Ui.Equip.Clicked.Add(WearSelected);
        Ui.Equip.Refused.Add(() => UICommonTools.ShowTips(Props.OwnOneProp(_selectedID) ? "prop_in_use" : "prop_not_owned"));
        Ui.Intensify.Clicked.Add(() => Upgrade(_selectedID));
        Ui.Intensify.Refused.Add(() => Props.ExplainNoUpgrade(PROP_TYPE_EQUIPMENT, _selectedID, Slot));
        Ui.IntensifyAll.Clicked.Add(() => Upgrade(PropGrowthSystem.Any));
        Ui.IntensifyAll.Refused.Add(() => Props.ExplainNoUpgrade(PROP_TYPE_EQUIPMENT, equipmentType: Slot));
        Ui.Summon.JumpsTo(SystemIds.Summon, PROP_TYPE_EQUIPMENT);
    }

    protected override void OnOpenFunction() => _selectedID = Equipment.GetWearingEquipmentID(Slot);

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        var attribute = Slot == EQUIPMENT_TYPE_WEAPON ? COMBAT_ATTRIBUTE_ATTACK_POWER : COMBAT_ATTRIBUTE_HP_MAX;
        var bonus = $"{AttributeMsgTableData.GetName(attribute)} {Props.GetTotleHavingBonus_str(PROP_TYPE_EQUIPMENT, attribute)}";
        Ui.Panel.TitleKey = Slot == EQUIPMENT_TYPE_WEAPON ? "装备界面文字key01" : "装备界面文字key02";
        Ui.BonusSum.Text = $"{Localization.Format("遗物界面拥有效果标题")} <color=#FFD94A>{bonus}</color>";

        // Pieces without prop data drop out here.
        var pieces = Equipment.tableDatas.OfType(Slot).Select(piece => Props.tableDatas.GetPropTableData(piece.id))
            .OfType<PropTableData>().ToList();
        // No cell has the id -1, so no dot appears once the best piece is worn.
        var betterID = Equipment.IsWearingMaxBonusEquipment(Slot) ? -1 : Equipment.GetMaxWearingBonus_EquipmentID(Slot);
        Ui.Pieces.Show(pieces, (piece, prop) => ShowCell(piece.Cell, prop, betterID));
        Ui.IntensifyAll.Interactable = Ui.IntensifyAllDot.ActiveValue = pieces.Exists(prop => Props.EnableUpgrade(prop.id));
        ShowSelected(betterID);
    }

    private void ShowCell(UIPropItemView cell, PropTableData prop, int betterID)
    {
        cell.Name = $"{Slot}_{prop.id}";
        cell.Show(prop, Props);
        cell.SetWearing(Equipment.IsWearingThisEquipment(prop.id), "装备界面文字key10");
        cell.SetSelectedFrame(prop.id == _selectedID);
        cell.redpointNode.ActiveValue = prop.id == betterID;
        // Everything is redrawn because the old frame, the new one, the card and the buttons
        // depend on the selection.
        cell.Clicked.Set(() =>
        {
            _selectedID = prop.id;
            Refresh();
        });
    }

    private void ShowSelected(int betterID)
    {
        // An id without a row, such as 0 for an empty slot, turns both buttons off and shows the
        // empty card.
        var isSelected = Equipment.tableDatas[_selectedID] is not null;
        Ui.Intensify.Interactable = isSelected && HasCopiesFor(_selectedID);
        Ui.Equip.Interactable = isSelected && Props.OwnOneProp(_selectedID) && !Equipment.IsWearingThisEquipment(_selectedID);
        Ui.EquipDot.ActiveValue = isSelected && _selectedID == betterID;
        if (isSelected)
        {
            Ui.Info.Show(_selectedID);
        }
        else
        {
            Ui.Info.ShowEmptySlot(Slot);
        }
    }

    private static bool HasCopiesFor(int propID)
    {
        var (level, copies) = Props.ProxyLogic.GetPropLevel_CountItem(propID);
        // Reaching the need is enough: with 5 needed, 5 copies pass and 4 do not.
        return copies >= Props.tableDatas.GetNeededCount_By_IntensifyProp(PROP_TYPE_EQUIPMENT, level);
    }

    private void WearSelected()
    {
        // Wearing comes first so that Refresh sees the new worn id and moves the mark and the dot.
        Equipment.Wear(_selectedID);
        Refresh();
        // Outside the tutorial, or at another step, the window stays open.
        if (UIManager.GetInstance() is { InTutorial: true } views && GuideStepsThatEndHere.Contains(views.TutorialStepID))
        {
            CloseSelf();
        }
    }

    private void Upgrade(int propID)
    {
        // The upgrade-all button passes Any as the id, so the slot goes along to say which type is
        // meant.
        Props.BatchIntensifyProp(PROP_TYPE_EQUIPMENT, propID, Slot);
        Refresh();
    }
}
