namespace Game.Modes.Towers;

/// <summary>The rules of the endless tower: climbing, and the daily box of the layer reached.</summary>
public sealed partial class TowerSystem : SingletonObject<TowerSystem>
{
    public const int DailyBoxAdID = 116;

    private const int PassSwitchConfig = 413;

    public TowerTableData Layer => Rows<TowerTableData>.Get(Store.CurrentTowerLayer);

    public bool HasPass => BaseConfig.Int(PassSwitchConfig) != 0;

    public bool HasRedpoint => EnableCollectDailyBox() || (IsOpen && HasPass && PataPassSystem.GetInstance().HasRedpoint);

    private static bool IsOpen => SystemManagement.IsSystemOpen(SystemIds.EndlessTower);

    private static TowerProxy Store => TowerProxy.GetInstance();

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    [LevelStrip(GameConstants.LEVEL_TYPE_TOWER)]
    public static LevelStrip DescribeLevel(LevelTableData level) =>
        new(GetInstance().GetTowerTitleText(), LevelStrip.BarKind.Time, GetInstance().GetTowerLvText());

    public string GetTowerTitleText() => Localization.Format(Layer.towerID > TowerTableDatas.MaxTowerNum1 ? "无尽之塔名称2" : "无尽之塔名称1");

    public string GetTowerLvText() => Localization.Format("排行榜文字key07", Layer.towerID);

    public bool TryGetUpperLayerNum(int currentTowerLayerNum, out int nextTowerLayerNum) =>
        (nextTowerLayerNum = TowerTableDatas.GetNextTowerID(currentTowerLayerNum)) > 0;

    /// <summary>Moves up from a layer that is cleared; false when that was the top, and there is nothing left to fight.</summary>
    public bool CheckAndGotoUpperLayer()
    {
        if (!Store.IsCompleteSpecialLayer(Store.CurrentTowerLayer))
        {
            return true;
        }

        if (!TryGetUpperLayerNum(Store.CurrentTowerLayer, out var next))
        {
            return false;
        }

        Store.Buffs.Clear();
        Store.Constellations.Clear();
        Store.CurrentTowerLayer = next;
        return true;
    }

    /// <summary>Pays the current layer's reward and leads one up.</summary>
    public DropResult ClearLayer()
    {
        var rewards = DropSystem.GetInstance().Drop(Layer.dropID, CurrencyObtainPass.爬塔);
        Store.ReserveCompletedLayerID(Layer.towerID);
        CheckAndGotoUpperLayer();
        return rewards;
    }

    public bool EnableCollectDailyBox() =>
        IsOpen && Today != Store.DaysOfDailyBox && !TimeProxy.GetInstance().IsRepeatedDay;

    public void CollectDailyBox(int times = 1)
    {
        if (EnableCollectDailyBox())
        {
            Open(Today, times);
        }
    }

    /// <summary>The video opens the box of the day on which it was offered, also when it ends on the next.</summary>
    public void CollectDailyBox_Ad(Action callback)
    {
        var day = Today;
        UIVideoPopupModel.Offer(DailyBoxAdID, Localization.Format("爬塔广告二次确认文字内容"), () =>
        {
            Open(day, times: 2);
            callback();
        });
    }

    [GameStep(GamePhase.Start, 23)]
    internal void Start() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);

    private void Open(int day, int times)
    {
        if (day == Store.DaysOfDailyBox)
        {
            return;
        }

        Store.DaysOfDailyBox = day;
        var rolls = Enumerable.Range(0, times).Select(_ => DropSystem.GetInstance().Drop(Layer.dropID_dailyBox, CurrencyObtainPass.爬塔));
        UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult([.. rolls]));
    }
}
