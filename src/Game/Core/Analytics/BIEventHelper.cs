namespace Game.Core;

/// <summary>The typed builders of analytics events. A feature adds its own in a further part of this class, in its own folder.</summary>
public static partial class BIEventHelper
{
    public static void SendEvent(string name, params ReadOnlySpan<(string Key, object? Value)> pairs) =>
        BISystem.GetInstance().SendBIEvent(name, ToMap(pairs));

    /// <summary>Sends exactly the given pairs, without the player's state.</summary>
    public static void SendPureEvent(string name, params ReadOnlySpan<(string Key, object? Value)> pairs) =>
        BISystem.GetInstance().SendPureEvent(name, ToMap(pairs));

    public static void SendStageOfEnterGameEvent(BIEventEnum.eStageOfEnterGame stage) =>
        SendPureEvent("Loading", ("loading_type", (int)stage));

    [GameStep(GamePhase.StartUp, 46, 1)]
    public static void SendLoginEvent() => SendEvent("Login");

    private static Dictionary<string, object?> ToMap(ReadOnlySpan<(string Key, object? Value)> pairs)
    {
        var map = new Dictionary<string, object?>(pairs.Length);
        foreach (var (key, value) in pairs)
        {
            map[key] = value;
        }

        return map;
    }
}
