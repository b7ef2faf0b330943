/*
 * Sends the analytics events for a guide's start and end, with an extra CompleteTutorial after the
 * end of the graduation guide.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    private const string GraduationGuide = "47";

    public static void SendTutorial(string guideID) => SendEvent("Tutorial", ("tutorial_id", guideID));

    public static void SendTutorialEnd(string guideID)
    {
        SendEvent("Tutorial_End", ("tutorial_id", guideID));
        if (guideID == GraduationGuide)
        {
            SendEvent("CompleteTutorial");
        }
    }
}
