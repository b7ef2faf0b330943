/*
 * Takes a text from the player, with a live counter, and sends it on submit before closing itself.
 * Every change of the input reruns the localization refresh, which updates both counter and
 * button.
 */
namespace Game.Home;

/// <summary>Lets the player write to us; the text leaves as an analytics event and is kept nowhere.</summary>
public sealed class UIPlayerFeedbackView : UIBaseView<UIPlayerFeedbackComponents>
{
    private const int LimitConfig = 414;
    private const int DefaultLimit = 100;

    protected override void OnLoadedFunction()
    {
        Ui.Input.Changed.Add(_ => RefreshLocalizationFunction());
        Ui.Submit.Clicked.Add(Submit);
    }

    protected override void OnOpenFunction()
    {
        // A configured limit of 0 or less falls back to 100.
        Ui.Input.Limit = BaseConfig.Int(LimitConfig) is > 0 and var limit ? limit : DefaultLimit;
        Ui.Input.SetSilently("");
    }

    protected override void OnOpenAnimationDoneFunction() => Ui.Input.Focus();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Counter.Format("问题反馈输入", Ui.Input.Value.Length, Ui.Input.Limit);
        // Submit rests at length 0; a single character frees it.
        Ui.Submit.RestsFor(Ui.Input.Value.Length > 0 ? null : "rest_write");
    }

    private void Submit()
    {
        BIEventHelper.SendFeedbackEvent(Ui.Input.Value);
        CloseSelf();
    }
}
