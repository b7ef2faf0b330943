/*
 * Takes the game from its first state to the asset update. Enter starts a routine that copies the
 * built-in files if needed and then asks for the version check. The answer arrives in
 * OnUpgradeResponse, and both of its ways on lead to FinishVersionCheck, which sets the flag that
 * the transition waits for.
 */
using System.Collections;

namespace Game.Flow;

/// <summary>
/// The first state: starts analytics and the account layer, copies the built-in files once per build and checks the version.
/// </summary>
public sealed class GameAwake : GameState
{
    private bool _versionChecked;

    public GameAwake(GameControl owner)
        : base(GameConstants.GAME_STATE_AWAKE, owner) =>
        GameVersion.GetInstance().VersionUpgrade.AddUpgradeResponseListener(OnUpgradeResponse);

    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_INIT_ASSET, () => _versionChecked);

    protected override void Enter(object? parameter)
    {
        BISystem.GetInstance().Init();
        Routine.Start(CopyThenCheckVersion(), Scope);
        AccountSDKProxy.GetInstance().Init();
    }

    /// <summary>
    /// Cleared on the way out, so that a later entry waits for its own check.
    /// </summary>
    protected override void Leave() => _versionChecked = false;

    private static IEnumerator CopyThenCheckVersion()
    {
        BIEventHelper.SendEvent("CheckCopyResource_start");
        if (!BuiltInFiles.AreCopied)
        {
            BIEventHelper.SendEvent("CheckCopyResource_copy");
            var files = new BuiltInFiles();
            LoadingScreen.Show(new UILoadingModel(() => files.Progress, () => "Unzipping resources"));
            var copying = files.Copy();
            yield return copying;

            // The copy ends with writing the version record, so it can be read only now.
            GameVersion.GetInstance().TryLoadResourcesVersion();
            // Only a complete copy is marked. After a partial or failed one the start goes on all
            // the same, without the mark.
            if (copying is { IsCompletedSuccessfully: true, Result: true })
            {
                BuiltInFiles.MarkCopied();
            }
        }

        // The mask stays up during the check; OnUpgradeResponse takes it away.
        UIManager.GetInstance().OpenTopMask();
        BIEventHelper.SendEvent("CheckCopyResource_end");
        LoadingScreen.Show(new UILoadingModel(() => 0, () => "Checking for updates"));
        GameVersion.GetInstance().CheckUpgrade();
    }

    private void OnUpgradeResponse(ConnectStage stage, UpgradeResponse? response, Upgrade.UpgradeType type)
    {
        // This stage is no final answer: mask and flag stay as they are until a call with another
        // stage.
        if (stage == ConnectStage.Wait)
        {
            return;
        }

        // A missing or empty version leaves both addresses alone. The streaming address is built
        // on the first one, so the order matters.
        if (GameConstants.OpenUpgrade && response?.data?.resources?.ver is { Length: > 0 } version)
        {
            Settings.cdn_resources_version_url = $"{Upgrade.GetCDNURL()}/{version}";
            Settings.cdn_streaming_url = $"{Settings.cdn_resources_version_url}/{Settings.STREAMMING_FILES}";
        }

        UIManager.GetInstance().CloseTopMask();
        // A strategy receives FinishVersionCheck and decides when to call it. Without a strategy,
        // a response or a success, the game moves on at once.
        if (stage == ConnectStage.Success && response != null && UpgradeStrategy.ApplyUpgradeProcess(type) is { } strategy)
        {
            strategy.Execute(response, FinishVersionCheck);
            return;
        }

        FinishVersionCheck();
    }

    private void FinishVersionCheck()
    {
        _versionChecked = true;
        BIEventHelper.SendEvent("CheckUpgrade_end");
    }
}
