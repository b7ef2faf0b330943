/*
 * Shows the two amounts of its model, each with a plus sign beside its activity currency's icon,
 * so the sample of 3 and 10 reads +3 and +10.
 */
namespace Game.Events.Activities;

/// <summary>What a won activity level has brought: points and coins.</summary>
public sealed class UIActivityLevelAwardDisplayView : UIBaseView<UIActivityLevelAwardDisplayComponents, UIActivityLevelAwardDisplayModel>
{
    public override UIModel CreateSample() => new UIActivityLevelAwardDisplayModel(3, 10, onViewCloseCB: null);

    protected override void OnLoadedFunction() => Ui.Ok.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        UIHelper.SetCoinIcon(Ui.Icon_0, GameConstants.CURRENCY_TYPE_SCORE_IN_ACTIVITY);
        UIHelper.SetCoinIcon(Ui.Icon_1, GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY);
        (Ui.Num_0.Text, Ui.Num_1.Text) = ($"+{Model.num_0}", $"+{Model.num_1}");
    }

    /// <summary>
    /// The callback hangs on the closing itself, not on the Ok button; a null one is skipped.
    /// </summary>
    protected override void OnCloseFunction() => Model.onViewCloseCB?.Invoke();
}
