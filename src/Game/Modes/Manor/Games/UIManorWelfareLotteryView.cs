/*
 * Lets the player choose one numbered ball and buy it. A click on a ball stores its number in
 * _selectNumber and redraws the view through RefreshLocalizationFunction; Buy passes the number to
 * the lottery controller and closes the view.
 */
namespace Game.Modes.Manor;

/// <summary>The lottery's counter, which sells one more number at each visit.</summary>
public sealed class UIManorWelfareLotteryView : UIBaseView<UIManorWelfareLotteryComponents>
{
    /// <summary>
    /// 0 stands for no choice, which cannot clash with a ball because they are numbered from 1.
    /// </summary>
    private int _selectNumber;

    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.WelfareLottery);
        ManorWelfareLotteryGPController.Enter();
        return null;
    }

    protected override void OnLoadedFunction() => Ui.Buy.Clicked.Add(Buy);

    protected override void OnOpenFunction() => _selectNumber = 0;

    protected override void RefreshLocalizationFunction()
    {
        Ui.Jackpot.Text = $"{ManorWelfareLotteryGPController.GetAwardCoinNumber()}(x{ManorProxy.CurrentStorageHelper.LotteryData.ODDS})";
        Ui.Price.Format("庄园福利彩票描述key03", ManorWelfareLotteryGPController.Price);
        Ui.Balls.Show([.. Enumerable.Range(1, ManorWelfareLotteryGPController.Numbers)], (ball, number) =>
        {
            var isBought = ManorProxy.CurrentStorageHelper.LotteryData.SelectedNumbers.Contains(number);
            (ball.Root.Name, ball.Number.Text) = ($"Ball{number}", $"{number}");
            ball.Root.Show($"manor-ball-{number % 3}");
            (ball.Bought.Active, ball.Chosen.Active) = (isBought, number == _selectNumber);
            ball.Root.RestsFor(isBought ? "庄园福利彩票描述key09" : null);
            ball.Root.Clicked.Set(() =>
            {
                _selectNumber = number;
                // Redraws all the balls, so that the mark also leaves the one chosen before.
                RefreshLocalizationFunction();
            });
        });
    }

    private void Buy()
    {
        if (_selectNumber == 0)
        {
            UICommonTools.ShowTips("庄园福利彩票描述key09");
            return;
        }

        if (!ManorWelfareLotteryGPController.TryBuy(_selectNumber))
        {
            UICommonTools.ShowTips("庄园福利彩票描述key08");
        }

        // Also reached after a refused purchase; only a missing choice keeps the view open.
        CloseSelf();
    }
}
