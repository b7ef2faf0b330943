/*
 * Listens for MSG_FLYING_COIN_NUMBER from construction on and opens itself if a message finds it
 * closed. OnFlying fills a gain, places it at the given point and hands it to its
 * FlutterUpAndHide.
 */
namespace Game.UI;

/// <summary>Shows a gained amount where it was gained; it rises and fades.</summary>
public sealed class UITopTipShowingView : UIBaseView<UITopTipShowingComponents>
{
    public override UIModel? CreateSample()
    {
        ViewScope.After(1, () =>
            MSG_FLYING_COIN_NUMBER.Post(GameConstants.CURRENCY_TYPE_DIAMOND, false, 25, OperationData.Zero, Screen.Size / 2));
        return null;
    }

    protected override void OnCtorFunction() => MSG_FLYING_COIN_NUMBER.Listen(ViewScope, OnFlying);

    protected override void OnCloseFunction() => Ui.Gains.Count = 0;

    private void OnFlying(int currency, bool isOperationData, long count, OperationData amount, Vector2 point)
    {
        if (!IsOpen)
        {
            UIManager.GetInstance().Open<UITopTipShowingView>();
        }

        // A gain with an alpha of 0 counts as free and is used again; a new one is added only when
        // there is none.
        var gain = Ui.Gains.FirstOrDefault(tip => tip.Root.Alpha == 0) ?? Ui.Gains.Add();
        // The flag decides which of the two amounts is read. A negative count brings its own
        // minus.
        var sign = (isOperationData ? amount.GreaterThanZero : count > 0) ? "+" : "";
        gain.Amount.Text = sign + (isOperationData ? UIHelper.FormatAmount(amount) : $"{count}");
        UIHelper.SetCoinIcon(gain.Icon, currency);
        gain.Root.PopIn(from: 0.6f);
        gain.Root.Position = point;
        gain.Root.Get<FlutterUpAndHide>()!.StartFlutter();
    }
}
