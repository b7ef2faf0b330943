namespace Game.Modes.Manor;

/// <summary>The running cycle of the welfare lottery; only the count of lost draws outlasts a draw.</summary>
public sealed partial class RTSManorLotteryData : ArchivesModelBase
{
    public partial int RollDiceTimes { get; set; }

    public partial int NumberOfTimesNotWinning { get; set; }

    public partial KwdList<int> SelectedNumbers { get; set; }

    public partial int AwardCoinParameter { get; set; }

    /// <summary>The sum of the multipliers of all visits to the lottery in this cycle.</summary>
    public partial int ODDS { get; set; }

    public partial int AverageOutput { get; set; }
}
