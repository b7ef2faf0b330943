namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>Sends an event once for each player, on whatever device.</summary>
    public static void AF_SendEventOnce(string key, params ReadOnlySpan<(string Key, object? Value)> dic)
    {
        var sent = PlayerInfoProxy.GetInstance().AFLevelEventList;
        if (sent.Contains(key))
        {
            return;
        }

        SendEvent(key, dic);
        sent.Add(key);
        RTSManager.GetInstance().SaveToServer();
    }
}
