/*
 * Lists the altars from their table beside the element that suits each, found through
 * CollectionId, while the current hero cheers once as the guide on opening.
 */
namespace Game.Modes.Stronghold;

/// <summary>Which element suits which altar.</summary>
public sealed class UIStrongholdElementView : UIBaseView<UIStrongholdElementComponents>
{
    protected override void OnOpenFunction()
    {
        Ui.Guide.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Guide.PlayOnce("cheer");
    }

    protected override void RefreshLocalizationFunction() => Ui.Items.Show(Rows<AltarRow>.All, (item, altar) =>
    {
        var element = Rows<ElementRow>.Get(altar.CollectionId);
        item.Pedestal.Show(altar.Pedestal);
        item.Icon.Show(element.Res);
        item.Title.Key = altar.AltarTitleKey;
        item.Element.Key = element.Key;
    });
}
