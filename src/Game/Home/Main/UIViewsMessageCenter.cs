namespace Game.Home;

/// <summary>Shows the parts of the main screen that belong to the main line only while a main-line level is played.</summary>
public static class UIViewsMessageCenter
{
    [GameStep(GamePhase.Start, 20)]
    public static void AddListeners() => MSG_LEVEL_STAGE_UPDATE.Listen(SingletonManager.GameScope, SwitchComponentsOfMainView);

    private static void SwitchComponentsOfMainView(int levelID, int stage)
    {
        if (stage != GameConstants.LEVEL_ARE_STAGE_PREPARE
            || LevelTableDataCenter.GetInstance().GetLevelTableData(levelID) is not { } level)
        {
            return;
        }

        MSG_SYSTEM_ENTRY_CHANGE.Post(level.levelType);
        var manager = UIManager.GetInstance();
        if (level.levelType != GameConstants.LEVEL_TYPE_MAIN)
        {
            manager.Close<UITaskView>();
        }
        else if (!manager.PanelIsOpen<UITaskView>())
        {
            manager.Open<UITaskView>();
        }
    }
}
