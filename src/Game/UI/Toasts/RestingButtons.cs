namespace Game.UI;

public static class RestingButtons
{
    /// <summary>Switches a button off for a reason, which a tap on it tells; without a reason it is on.</summary>
    public static void RestsFor(this Button button, string? reasonKey, params object?[] args)
    {
        button.Interactable = reasonKey == null;
        button.Refused.Set(() => UICommonTools.ShowTips(reasonKey, args));
    }
}
