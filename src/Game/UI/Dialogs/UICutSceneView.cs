namespace Game.UI;

/// <summary>
/// The shop shutter that hides a change of game mode. The leaving side opens it; the arriving side closes it when ready.
/// </summary>
public sealed class UICutSceneView : UIBaseView<UICutSceneComponents, UICutSceneModel>
{
    private const float Seconds = 0.34f;
    private const float AwningDepth = 140;

    protected override UICutSceneModel DefaultModel => new();

    private float RaisedY => -Screen.Size.Y - AwningDepth;

    protected override Tween CreateOpenMotion()
    {
        Root!.PassThrough = false;
        Ui.Shutter.LocalPosition = new Vector2(0, RaisedY);
        return Ui.Shutter.TweenLocalY(0, Seconds).WithEase(Ease.OutCubic);
    }

    protected override Tween CreateCloseMotion()
    {
        // The player need not wait for it to be out of sight.
        Root!.PassThrough = true;
        return Ui.Shutter.TweenLocalY(RaisedY, Seconds).WithEase(Ease.InCubic);
    }

    protected override void OnOpenAnimationDoneFunction() => Model.OnOpenAnimationDoneCB?.Invoke();

    protected override void OnCloseAnimationDoneFunction() => Model.OnCloseAnimationDoneCB?.Invoke();
}
