namespace Game.Core;

/// <summary>The typed builders of analytics events. A feature adds its own in a further part of this class, in its own folder.</summary>
public static partial class BIEventHelper
{
    private static readonly (string Key, object? Value)[] NoParameters = [];

    // Refilled for each event, so that reporting leaves little to collect.
    private static readonly Dictionary<string, object?> CustomParameters = [];

    public static void SendEvent(string name, params ReadOnlySpan<(string Key, object? Value)> pairs) =>
        Send(name, pairs, isPure: false);

    /// <summary>Sends exactly the given pairs, without the player's state.</summary>
    public static void SendPureEvent(string name, params ReadOnlySpan<(string Key, object? Value)> pairs) =>
        Send(name, pairs, isPure: true);

    public static void SendStageOfEnterGameEvent(BIEventEnum.eStageOfEnterGame stage) =>
        SendPureEvent("Loading", ("loading_type", (int)stage));

    public static void SendClickButton(Widget button) => SendPureEvent("ClickButton", ("button_name", GetPath(button)));

    public static void SendWindowShowEvent(BIEventEnum.eWindowShowID window) => SendWindowShowEvent((int)window);

    /// <param name="id">An <see cref="BIEventEnum.eWindowShowID"/>, or the currency that is short.</param>
    public static void SendWindowShowEvent(int id) => SendEvent("WindowShow", ("window_id", id));

    [GameStep(GamePhase.StartUp, 46, 1)]
    public static void SendLoginEvent() => SendEvent("Login");

    private static string GetPath(Widget current) => "/" + current.Path;

    private static void Send(string name, ReadOnlySpan<(string Key, object? Value)> pairs, bool isPure)
    {
        try
        {
            CustomParameters.Clear();
            foreach (var (key, value) in pairs)
            {
                CustomParameters.Add(key, value);
            }

            if (isPure)
            {
                BISystem.GetInstance().SendPureEvent(name, CustomParameters);
            }
            else
            {
                BISystem.GetInstance().SendBIEvent(name, CustomParameters);
            }
        }
        catch (ArgumentException error)
        {
            Log.Error($"BI Sent Event Error, event name : {name}");
            Log.Exception(error);
        }
    }
}
