namespace Game.Modes.Manor;

/// <summary>A draw of the lottery, with the numbers and the jackpot of its cycle.</summary>
public sealed class UIManorWelfareLotteryDrawingModel(bool isWon, int drawn, long jackpot) : UIModel
{
    public bool win { get; } = isWon;

    public int number { get; } = drawn;

    public long award { get; } = jackpot;

    public string Bought { get; init; } = "";

    public int Odds { get; init; } = 1;

    public override void OnDropped() => ManorPurse.PayOwed();
}
