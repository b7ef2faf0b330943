/*
 * Select does the work: it remembers the attribute, redraws the row of choice buttons, and fills
 * the summary and the contribution lines from the matching property holder. It runs on each
 * localization refresh and again from each button click. The values are read at that moment, so
 * the view shows a snapshot, not a running display.
 */
using Slot = Game.Battle.AttributeFormulaParameters.Type;

namespace Game.Battle;

/// <summary>Shows, for any attribute of the main role or the player, which provider contributes what to which slot.</summary>
public sealed class UIAttributeDebugView : UIBaseView<UIAttributeDebugComponents>
{
    private int _attributeID = GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER;

    protected override void OnLoadedFunction() => Ui.Panel.Title.Text = "Contributions";

    protected override void RefreshLocalizationFunction() => Select(_attributeID);

    /// <summary>
    /// A modifier is stored as the part above one, so 0.25 is shown as "x 1.25"; other slots are
    /// shown as plain sums.
    /// </summary>
    private static string Describe(Slot slot, OperationData value) =>
        AttributeCalculationFormula.IsModifier(slot) ? "x " + (OperationData.One + value).ToString(3) : "+ " + value.ToString(3);

    /// <summary>
    /// The id decides the holder: combat attributes, up to COMBAT_ATTRIBUTE_MAX, belong to the main
    /// role, higher ids to the player.
    /// </summary>
    private static PropertiesBase? HolderOf(int attributeID) => attributeID <= GameConstants.COMBAT_ATTRIBUTE_MAX
        ? PropertyManager.GetInstance().CurrentMainRoleProperty
        : PropertyManager.GetInstance().NonCombatProperty;

    private void Select(int attributeID)
    {
        _attributeID = attributeID;
        Ui.Attributes.Show(AttributeMsgTableData.GetAllAttributeIDs(), (choice, id) =>
        {
            var button = (Button)choice.Root;
            button.Text = $"{id}";
            button.Show(id == attributeID ? "ui-btn-primary" : "ui-btn-secondary");
            button.Clicked.Set(() => Select(id));
        });

        var holder = HolderOf(attributeID);
        // Sorted by slot first, so the providers that feed the same slot stand together. A missing
        // holder or list gives no lines.
        var lines =
            from contribution in holder?.FindPropertyParametersList(attributeID)?.Givers.ToArray() ?? []
            from slot in contribution.Parameters.Slots.ToArray()
            orderby slot.Type, contribution.Provider
            select (Provider: contribution.Provider, slot.Type, slot.Value);
        Ui.Summary.Text = $"{AttributeMsgTableData.GetName(attributeID)} = {holder?[attributeID].ToString(3)}";
        Ui.Lines.Show([.. lines], (line, entry) =>
        {
            line.Provider.Text = $"{entry.Provider}";
            line.Slot.Text = $"{entry.Type}";
            line.Value.Text = Describe(entry.Type, entry.Value);
        });
    }
}
