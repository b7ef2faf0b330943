namespace Game.Core;

public static partial class BIEventHelper
{
    private const string GraduationGuide = "47";

    public static void SendTutorial(string guideID) => BISystem.GetInstance().SendBIEvent("Tutorial", new() { ["tutorial_id"] = guideID });

    public static void SendTutorialEnd(string guideID)
    {
        BISystem.GetInstance().SendBIEvent("Tutorial_End", new() { ["tutorial_id"] = guideID });
        if (guideID == GraduationGuide)
        {
            BISystem.GetInstance().SendBIEvent("CompleteTutorial");
        }
    }
}
