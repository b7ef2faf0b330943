/*
 * Registers at game start what lights three of the dock's tabs; the Partner and BigMap conditions
 * look up their singletons at each evaluation, not while joining.
 */
namespace Game.Home;

/// <summary>Why the tabs light up that gather several features.</summary>
internal static class HubRedpoints
{
    [GameStep(GamePhase.Start, 20)]
    internal static void Join()
    {
        var tabs = MainTabRedpoints.GetInstance();
        tabs.Add(MainTab.Partner, () => SystemsManager.GetInstance().Partner.doesShowIntensifyReddot);
        tabs.Add(MainTab.Castle, UICastleViewRedPointHelper.HasPoint);
        tabs.Add(MainTab.BigMap, () => SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.Contests));
    }
}
