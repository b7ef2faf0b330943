/*
 * Passes a feedback text or a reported id to SendEvent as one named field.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendFeedbackEvent(string text) => SendEvent("Feedback", ("Feedback_text", text));

    public static void SendTipoffEvent(string uid) => SendEvent("QVReport", ("ReportID", uid));
}
