namespace Game.Events.PurchaseEvents;

/// <summary>The invitation to either purchase event.</summary>
public sealed class UIMonsterStompPopUpView : UIBaseView<UIMonsterStompPopUpComponents, UIMonsterStompPopUpModel>
{
    protected override UIMonsterStompPopUpModel DefaultModel => new(ActivityTimeProxy.ActivityType.Purchase);

    protected override long CurrentRun => Model.Event.SalePeriod;

    // The player may be at the fair by now, from where no way leads into the event's game.
    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        CloseSelf();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.PurchaseEvents, Model.Event);
    });

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(Model.Event);
        (Ui.Title.Key, Ui.Words.Key) = (Model.Event.Terms.TitleKey, Model.Event.Terms.InvitationKey);
    }
}
