/*
 * Shows one of two blocks of rules, chosen by the activity type in the model; a type other than
 * COPY_PARTY gets the Crazy block.
 */
namespace Game.Events.Activities;

/// <summary>The rules of the parties with a shop.</summary>
public sealed class UIActivityCrazyPartyHelperView : UIBaseView<UIActivityCrazyPartyHelperComponents, UIActivityCrazyPartyHelperModel>
{
    public override UIModel CreateSample() => new UIActivityCrazyPartyHelperModel(ActivityType.CRAZY_PARTY);

    protected override void OnLoadedFunction() => Ui.Ok.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Copy.Active = Model.activityType == ActivityType.COPY_PARTY;
        // Derived from the line above, so exactly one block is visible.
        Ui.Crazy.Active = !Ui.Copy.Active;
    }
}
