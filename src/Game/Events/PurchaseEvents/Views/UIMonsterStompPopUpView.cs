using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The invitation to either purchase event.</summary>
public sealed class UIMonsterStompPopUpView : UIBaseView<UIMonsterStompPopUpComponents, UIPurchaseEventModel>
{
    protected override UIPurchaseEventModel DefaultModel => new(MonsterStompEvent.Current);

    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        Model.Event.Open("MainView");
        CloseSelf();
    });

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(Model.Event);
        (Ui.Title.Key, Ui.Words.Key) = (Model.Event.Terms.TitleKey, Model.Event.Terms.InvitationKey);
    }
}
