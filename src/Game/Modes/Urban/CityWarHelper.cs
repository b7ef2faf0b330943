/*
 * Decides when a chapter is complete, leads the player from its map to the chapter list, and sends
 * the mode's events. The three public reports end in Report, which puts the chapter and its
 * progress before their own details.
 */
namespace Game.Modes.Urban;

/// <summary>The ways out of a chapter, and what is reported about it.</summary>
public static class CityWarHelper
{
    public enum BattleResult
    {
        /// <summary>
        /// These numbers are sent with the battle event, so changing one changes what is reported.
        /// </summary>
        Won = 1,
        Lost = 2,
        GivenUp = 3,
    }

    private static int ActiveChapter => UrbanActivatingChapterProxy.GetInstance().GetChapterID();

    /// <summary>
    /// Dead items have already left the manager, so this holds once the last goal is removed, and
    /// also for a map that had none.
    /// </summary>
    public static bool IsCompleted(UrbanItemManger items) => !items.GetItems().Exists(static item => item.IsGoal);

    /// <summary>
    /// Confirming and cancelling both leave the chapter as completed.
    /// </summary>
    public static void ShowCompletedUI() => UIManager.GetInstance().Open<UIInfoView>(new UIInfoModel
    {
        TitleKey = "大作战完成关卡标题",
        ContentKey = "大作战完成关卡文字",
        BtnKey = "按钮确定",
        OnClickBtn = ExitWithSuccessed,
        OnClickCancel = ExitWithSuccessed,
    });

    public static void Exit(int chapterID, bool isCompleted)
    {
        // The chapter list belongs to the level state, so it is left there to be opened on
        // arrival.
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        GameControl.State<GameLevel>().ShowOnArrival(() =>
            UIManager.GetInstance().Open<UIUrbanChapterListView>(new UIUrbanChapterListModel(isCompleted, chapterID)));
    }

    public static void ShowHelp() => UIInfoTextScrollView.Show("都市作战帮助弹窗标题", "都市作战帮助内容");

    public static float ProgressOf(int chapterID) => Rows<UrbanChapterItem>.Find(chapterID)?.Progress ?? 0;

    public static void BIChapter(int chapterID) => Report(chapterID, ProgressOf(chapterID));

    /// <summary>
    /// The caller passes the progress because an item's score is added before its use is reported.
    /// </summary>
    public static void BIUseItem(int chapterID, int itemType, int itemID, float progress) =>
        Report(chapterID, progress, ("citywar_itemtype", itemType), ("citywar_itemid", itemID));

    public static void BIBattleEnd(BattleResult result, int levelID) =>
        Report(ActiveChapter, ProgressOf(ActiveChapter), ("citywar_battle", (int)result), ("citywar_levelid", levelID));

    private static void ExitWithSuccessed() => Exit(ActiveChapter, isCompleted: true);

    private static void Report(int chapterID, float progress, params (string Key, object? Value)[] details) =>
        BIEventHelper.SendEvent("CityWar", [("citywar_mapid", chapterID), ("citywar_schedule", progress), .. details]);
}
