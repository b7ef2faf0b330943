/// <summary>What the version check has to tell the player.</summary>
public static class UpgradeDialogs
{
    public static void ShowConnectionFailure(Action tryAgain) => Log.Error("The content server cannot be reached.");

    public static void ShowStoreUpdate(UpgradeResponse response, Action onUpdate, Action? onLater)
    {
        Log.Warning($"Version {response.data?.app?.ver} is available.");
        onLater?.Invoke();
    }

    public static void ShowNewerSave(string version, Action onUpdate) => Log.Error($"The save needs version {version}.");
}
