/*
 * Fills the numbered steps, each a picture with its text, once on loading, and restarts their
 * cascade at every opening.
 */
namespace Game.Modes.Fishing;

/// <summary>Fishing in four pictures; it opens by itself at the first visit.</summary>
public sealed class UIFishRestaurantHelperView : UIBaseView<UIFishRestaurantHelperComponents>
{
    private static readonly string[] Pictures = ["icon-ft-fishing", "icon-cur-pearl", "tackle-boat-3", "icon-ft-aquarium"];

    protected override void OnLoadedFunction()
    {
        Ui.Understood.Clicked.Add(CloseSelf);
        Ui.Steps.Show([.. Pictures.Index()], (step, picture) =>
        {
            step.Picture.Show(picture.Item);
            // The index counts from 0 and the keys from 1, so the first picture gets 钓鱼说明key01.
            step.Words.Key = $"钓鱼说明key0{picture.Index + 1}";
        });
    }

    protected override void OnOpenFunction() => Ui.Steps.Parent.Cascade();
}
