/*
 * Shows one equipment id on a card that it fills in RefreshLocalizationFunction; ShowTips opens it
 * from a list of loose arguments.
 */
namespace Game.Growth;

/// <summary>The read-only card of one piece of equipment.</summary>
public sealed class UIEquipmentTipsView : UIBaseView<UIEquipmentTipsComponents, UIEquipmentTipsModel>
{
    public override UIModel CreateSample() => new UIEquipmentTipsModel(EquipmentSystemData.GetInstance().EquipmentTableDatas.Keys.Last());

    protected override void RefreshLocalizationFunction() => Ui.Info.Show(Model.EquipmentID);

    [Tips(UITipsType.EquipmentTips)]
    private static void ShowTips(object?[] args)
    {
        // Arguments that do not start with an int id open nothing.
        if (args is [int equipmentID, ..])
        {
            UIManager.GetInstance().Open<UIEquipmentTipsView>(new UIEquipmentTipsModel(equipmentID));
        }
    }
}
