/*
 * Lists the features whose reward is not yet taken and pays a reward out when its button is
 * tapped. Collect marks the reward as taken, grants the drop and posts a refresh message, which
 * the open view hears and answers by rebuilding the list. What is open or taken lives in
 * SystemManagement; the view keeps no copy.
 */
namespace Game.Home;

/// <summary>The rewards for unlocking features: those that can be taken first, then those still to come.</summary>
public sealed class UISystemOpenView : UIBaseView<UISystemOpenComponents>
{
    private const float RowHeight = 178;
    private const int FewestRows = 3;
    private const float MostRows = 7.4f;

    private static SystemManagement Unlocks => SystemManagement.GetInstance();

    public override UIModel? CreateSample()
    {
        // Changes the shared unlock state: the first two features really become open.
        SystemManagement.Tasks.Take(2).ToList().ForEach(task => Unlocks.ActiveOpenSystem(task.SystemId));
        return null;
    }

    protected override void OnOpenFunction()
    {
        MSG_SYSTEM_OPEN_REFRESH_VIEW.Listen(OpenScope, RefreshLocalizationFunction);
        // Counted at opening only, so the panel keeps its height while rows vanish. One untaken
        // reward gives 3 rows or 534 units, five give 890, and twelve stop at 7.4 rows or 1317.2.
        var rows = Math.Clamp(SystemManagement.Tasks.Count(task => !Unlocks.IsSystemRewardGet(task.SystemId)), FewestRows, MostRows);
        Ui.Panel.Height = Ui.Panel.Padding.Vertical + rows * RowHeight;
        Ui.List.Offset = Vector2.Zero;
    }

    protected override void RefreshLocalizationFunction()
    {
        List<SystemOpenTask> tasks =
        [
            .. SystemManagement.Tasks.Where(task => !Unlocks.IsSystemRewardGet(task.SystemId))
                .OrderByDescending(task => SystemManagement.IsSystemOpen(task.SystemId)),
        ];
        Ui.List.Show<UISystemOpenComponents.Line, SystemOpenTask>(tasks, ShowTask);
        Ui.AllTaken.Active = tasks.Count == 0;
    }

    private static void ShowTask(UISystemOpenComponents.Line line, SystemOpenTask task)
    {
        var isOpen = SystemManagement.IsSystemOpen(task.SystemId);
        line.Root.Means(isOpen);
        line.Icon.Show(task.IconRes);
        line.Icon.Grey = !isOpen;
        line.Title.Key = task.NameKey;
        line.Description.Key = task.DescKey;
        line.Get.Active = isOpen;
        line.Get.Clicked.Set(() => Collect(task, line.Reward.Position));
        line.Locked.Active = !isOpen;
        line.Condition.Key = TableDatas.GetSystemUnlockTipsKey(task.SystemId);

        // The row previews only the first item, although the drop may grant several.
        var reward = DropSystem.GetInstance().GetDropResult(task.DropId).Items.FirstOrDefault();
        line.Reward.Active = reward != null;
        line.Reward.Show(reward ?? new DropResultItem());
    }

    private static void Collect(SystemOpenTask task, Vector2 from)
    {
        // Tested again at the tap, since the row may have been drawn before the reward was taken.
        if (!SystemManagement.IsSystemOpen(task.SystemId) || Unlocks.IsSystemRewardGet(task.SystemId))
        {
            return;
        }

        // Marked before the drop, so a repeated call ends at the test above instead of granting
        // twice.
        Unlocks.SetSystemRewardGet(task.SystemId);
        var granted = DropSystem.GetInstance().Drop(task.DropId, CurrencyObtainPass.系统开启);
        // Only the first currency in the drop flies to the top bar.
        if (granted.Items.Find(item => item.Type == DropContentItemType.Currency) is { } coins)
        {
            MSG_FLYING_COIN.Post(coins.ID, coins.Count32, from, true);
        }

        MSG_SYSTEM_OPEN_REFRESH_VIEW.Post();
    }
}
