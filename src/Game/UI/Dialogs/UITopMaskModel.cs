namespace Game.UI;

/// <summary>Lets the input mask close itself after some seconds, so that a lost answer cannot lock the screen.</summary>
public sealed class UITopMaskModel(bool useSafeTimer, int timerLength) : UIModel
{
    public bool useSafeTimer { get; } = useSafeTimer;
    public int timerLength { get; } = timerLength;

    /// <summary>Runs after the mask has closed because time ran out.</summary>
    public Action? timeOutCallback { get; set; }
}
