namespace Game.Core;

/// <summary>The codes that analytics events carry; they are sent as plain integers.</summary>
public static partial class BIEventEnum
{
    public enum eStageOfEnterGame
    {
        ProgressBarStart = 1,
        ProgressBarEnd,
        EnterButtonShown,
        EnterButtonClicked,
        MainScreenEntered,
    }
}
