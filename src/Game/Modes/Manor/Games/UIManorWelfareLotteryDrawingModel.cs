namespace Game.Modes.Manor;

/// <summary>A draw of the lottery, with the numbers and the jackpot of its cycle.</summary>
public sealed class UIManorWelfareLotteryDrawingModel(int drawn, int[] bought, long jackpot, int odds) : UIModel
{
    public int number { get; } = drawn;

    public int[] Bought { get; } = bought;

    public long award { get; } = jackpot;

    public int Odds { get; } = odds;

    public bool win => Bought.Contains(number);
}
