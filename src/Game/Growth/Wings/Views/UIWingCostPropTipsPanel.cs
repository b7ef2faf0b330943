/*
 * Fills the tip from the item row and the skin row that the model names, and places its bubble at
 * the tapped point. The skip button jumps to the event page. It appears only for a monster stomp
 * skin that the player does not own, and it can be pressed only while that stomp runs.
 */
namespace Game.Growth;

/// <summary>Explains the material of a skin, and leads to the monster stomp while that gives it.</summary>
public sealed class UIWingCostPropTipsPanel : UIBaseView<UIWingCostPropTipsPanelComponents, UIWingCostPropTipsModel>
{
    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    public override UIModel CreateSample()
    {
        var skin = Array.Find(Wings.tableDatas.StarredSkins, skin => skin.purchaseType == WingPurchaseType.MonsterStomp)!;
        return new UIWingCostPropTipsModel(skin.id, Wings.tableDatas.GetWingStarTableData(skin.id, 0)!.CostType, new Vector2(400, 1600));
    }

    protected override void OnLoadedFunction() =>
        Ui.Skip.Clicked.Add(() => UIManagerExtension.InterfaceJumpFunction(SystemIds.PurchaseEvents, FeatureJumps.EventRoulette));

    protected override void RefreshLocalizationFunction()
    {
        var (item, skin) = (TableDatas.GetRow(GearMaterial.TableName, Model.ItemID), Rows<WingAvatarTableData>.Get(Model.AvatarID));
        Ui.Icon.Show(item.Text("Icon"));
        Ui.Title.Key = item.Text("NameKey");
        Ui.Description.Key = item.Text("DescKey");
        Ui.Skip.Active = skin.purchaseType == WingPurchaseType.MonsterStomp && !WingProxy.GetInstance().IsOwnedOneAvatar(skin.id);
        Ui.Skip.Interactable = skin.IsInMonsterStomp;
        // The text follows the same test as the line above, so a button that cannot be pressed
        // carries the second key.
        Ui.Skip.Key = skin.IsInMonsterStomp ? "运营活动提示key01" : "运营活动提示key02";
        Ui.Bubble.PointAt(Model.Point);
    }
}
