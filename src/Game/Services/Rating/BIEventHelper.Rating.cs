/*
 * Reports the chosen star count as one event through SendEvent.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendEvaluationScore(int score) => SendEvent("Evaluate", ("evaluate_star", score));
}
