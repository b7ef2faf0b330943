namespace Game.Modes.Manor;

/// <summary>The welfare lottery: a ticket at each visit, a draw some turns after the first, and a sure win after a few losses.</summary>
public static class ManorWelfareLotteryGPController
{
    public const int Numbers = 9;

    public static long Price => Math.Abs((long)(BaseConfig.Float(ManorConfig.TicketPrice, 2) * Record.AverageOutput));

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private static RTSManorLotteryData Record => Period.LotteryData;

    public static long GetAwardCoinNumber() => (long)Record.AwardCoinParameter * Record.AverageOutput * Record.ODDS;

    public static string GetDrawingProgress() => $"{Record.RollDiceTimes}/{BaseConfig.Int(ManorConfig.LotteryTurns)}";

    public static string GetSelectedNumbers() => string.Join(' ', Record.SelectedNumbers);

    /// <summary>The award grows with the lost draws.</summary>
    public static float GetBonusParameter_Winning()
    {
        var factors = BaseConfig.Floats(ManorConfig.LotteryAwards, 2);
        return factors[Math.Min(Record.NumberOfTimesNotWinning, factors.Length - 1)];
    }

    /// <summary>A visit adds its multiplier to the jackpot; the first of a cycle fixes the terms.</summary>
    public static void Enter()
    {
        Record.ODDS += ManorSystem.GetInstance().ODDS;
        if (Record.AverageOutput == 0)
        {
            Record.AwardCoinParameter = (int)GetBonusParameter_Winning();
            Record.AverageOutput = ManorHelper.GetAverageArriveOutput();
        }
    }

    public static bool TryBuy(int number)
    {
        if (ManorPurse.Coins < Price || !Period.AddLotterySelectedNumber(number))
        {
            return false;
        }

        ManorPurse.Pay(GameConstants.CURRENCY_TYPE_MANOR_COIN, -Price);
        return true;
    }

    /// <summary>Counts a finished turn. When the draw is due it is made, its prize is owed and the next cycle begins.</summary>
    public static void OnTriggerDone()
    {
        Period.AddLotteryDiceTimes();
        if (!Period.LotteryIsRuning || Record.RollDiceTimes < BaseConfig.Int(ManorConfig.LotteryTurns))
        {
            return;
        }

        var isWon = GetLotteryResult(out var number);
        var draw = new UIManorWelfareLotteryDrawingModel(isWon, number, GetAwardCoinNumber())
        {
            Bought = GetSelectedNumbers(),
            Odds = Record.ODDS,
        };
        if (isWon)
        {
            Period.Owe(GameConstants.CURRENCY_TYPE_MANOR_COIN, draw.award);
        }
        else
        {
            Period.AddLotteryDrawingTimesOfNotWin();
        }

        Period.ResetLotteryData(all: isWon);
        UIManager.GetInstance().Open<UIManorWelfareLotteryDrawingView>(draw);
    }

    private static bool GetLotteryResult(out int number)
    {
        var isSure = Record.NumberOfTimesNotWinning >= BaseConfig.Int(ManorConfig.LotterySureWin) - 1;
        number = isSure ? Record.SelectedNumbers[0] : Rng.Source.Next(Numbers) + 1;
        return Record.SelectedNumbers.Contains(number);
    }
}
