namespace Game.Modes.Manor;

/// <summary>The welfare lottery: a ticket at each visit, a draw some turns after the first, and a sure win after a few losses.</summary>
public static class ManorLottery
{
    public const int Numbers = 9;

    public static RTSManorLotteryData Record => ManorProxy.Period.LotteryData;

    public static bool IsRunning => Record.SelectedNumbers.Count() > 0;

    public static long Price => Math.Abs((long)(BaseConfig.Float(ManorConfig.TicketPrice, 2) * Record.AverageOutput));

    public static long GetAwardCoinNumber() => (long)Record.AwardCoinParameter * Record.AverageOutput * Record.ODDS;

    public static string GetDrawingProgress() => $"{Record.RollDiceTimes}/{BaseConfig.Int(ManorConfig.LotteryTurns)}";

    public static string GetSelectedNumbers() => string.Join(' ', Record.SelectedNumbers);

    /// <summary>A visit adds its multiplier to the jackpot; the first of a cycle fixes the terms.</summary>
    public static void Enter()
    {
        Record.ODDS += ManorDice.GetInstance().ODDS;
        if (Record.AverageOutput == 0)
        {
            var factors = BaseConfig.Floats(ManorConfig.LotteryAwards, 2);
            Record.AwardCoinParameter = (int)factors[Math.Min(Record.NumberOfTimesNotWinning, factors.Length - 1)];
            Record.AverageOutput = ManorHelper.GetAverageArriveOutput();
        }
    }

    public static bool TryBuy(int number)
    {
        if (Record.SelectedNumbers.Contains(number) || !CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_MANOR_COIN, Price))
        {
            return false;
        }

        ManorPurse.Pay(GameConstants.CURRENCY_TYPE_MANOR_COIN, -Price);
        Record.SelectedNumbers.Add(number);
        return true;
    }

    /// <summary>Counts a finished turn. When the draw is due it is made, its prize is owed and the next cycle begins.</summary>
    public static UIManorWelfareLotteryDrawingModel? CountTurn()
    {
        if (!IsRunning || ++Record.RollDiceTimes < BaseConfig.Int(ManorConfig.LotteryTurns))
        {
            return null;
        }

        var isSure = Record.NumberOfTimesNotWinning >= BaseConfig.Int(ManorConfig.LotterySureWin) - 1;
        var number = isSure ? Record.SelectedNumbers[0] : Rng.Source.Next(Numbers) + 1;
        var draw = new UIManorWelfareLotteryDrawingModel(number, [.. Record.SelectedNumbers], GetAwardCoinNumber(), Record.ODDS);
        ManorPurse.Owe(GameConstants.CURRENCY_TYPE_MANOR_COIN, draw.win ? draw.award : 0);
        var losses = draw.win ? 0 : Record.NumberOfTimesNotWinning + 1;
        ManorProxy.Period.LotteryData = new RTSManorLotteryData { NumberOfTimesNotWinning = losses };
        return draw;
    }
}
