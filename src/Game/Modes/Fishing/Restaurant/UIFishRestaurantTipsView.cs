/*
 * Asks before the model's feed action runs; the serve button also stores the quiet toggle as a
 * daily flag, which the restaurant checks to skip this warning.
 */
namespace Game.Modes.Fishing;

/// <summary>The warning before a king fish is served.</summary>
public sealed class UIFishRestaurantTipsView : UIBaseView<UIFishRestaurantTipsComponents, UIFishRestaurantTipsModel>
{
    public override UIModel CreateSample() => new UIFishRestaurantTipsModel(CloseSelf);

    protected override void OnLoadedFunction() => Ui.Serve.Clicked.Add(() =>
    {
        Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_FLAG_FISH_RESTAURANT_KING_TIPS, Ui.Quiet.IsOn);
        Model.Feed();
        CloseSelf();
    });
}
