namespace Game.Events.PurchaseEvents;

/// <summary>The invitation to either purchase event.</summary>
public sealed class UIMonsterStompPopUpView : UIBaseView<UIMonsterStompPopUpComponents, UIMonsterStompPopUpModel>
{
    protected override UIMonsterStompPopUpModel DefaultModel => new(ActivityTimeProxy.ActivityType.Purchase);

    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        Model.Event.OpenMainView();
        CloseSelf();
    });

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(Model.Event);
        (Ui.Title.Key, Ui.Words.Key) = (Model.Event.Terms.TitleKey, Model.Event.Terms.InvitationKey);
    }
}
