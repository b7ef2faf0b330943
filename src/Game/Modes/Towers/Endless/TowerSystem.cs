namespace Game.Modes.Towers;

/// <summary>The rules of the endless tower: climbing, and the daily box of the layer reached.</summary>
public sealed class TowerSystem : SingletonObject<TowerSystem>
{
    public const int DailyBoxAdID = 116;

    private const int PassSwitchConfig = 413;

    public TowerBuffs Buffs { get; } = new();

    public TowerTableData Layer => Rows<TowerTableData>.Get(Store.CurrentTowerLayer);

    public bool HasPass => BaseConfig.Int(PassSwitchConfig) != 0;

    public bool HasRedpoint => EnableCollectDailyBox() || (IsOpen && HasPass && PataPassSystem.GetInstance().HasRedpoint);

    private static bool IsOpen => SystemManagement.IsSystemOpen(SystemIds.EndlessTower);

    private static TowerProxy Store => TowerProxy.GetInstance();

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    public string GetTowerTitleText() => Localization.Format(Layer.towerID > TowerTableData.MaxTowerNum1 ? "无尽之塔名称2" : "无尽之塔名称1");

    public string GetTowerLvText() => Localization.Format("排行榜文字key07", Layer.towerID);

    /// <summary>Moves up from a layer that is cleared; false when that was the top, and there is nothing left to fight.</summary>
    public bool CheckAndGotoUpperLayer()
    {
        if (!Store.IsCompleteSpecialLayer(Store.CurrentTowerLayer))
        {
            return true;
        }

        if (TowerTableData.Above(Store.CurrentTowerLayer).FirstOrDefault() is not { } next)
        {
            return false;
        }

        Store.Buffs.Clear();
        Store.Constellations.Clear();
        Store.CurrentTowerLayer = next.towerID;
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

    public void EndFight(TowerResult result)
    {
        BIEventHelper.SendTowerResult(result);
        Buffs.UnEquipSkill();
    }

    public bool EnableCollectDailyBox() => IsOpen && Today > Store.Data.DaysOfDailyBox;

    public void CollectDailyBox(int times = 1)
    {
        if (!EnableCollectDailyBox())
        {
            return;
        }

        Store.Data.DaysOfDailyBox = Today;
        var rolls = Enumerable.Range(0, times).Select(_ => DropSystem.GetInstance().Drop(Layer.dropID_dailyBox, CurrencyObtainPass.爬塔));
        UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult([.. rolls]));
    }

    public void CollectDailyBox_Ad(Action callback) =>
        UIVideoPopupModel.Offer(DailyBoxAdID, Localization.Format("爬塔广告二次确认文字内容"), () =>
        {
            CollectDailyBox(times: 2);
            callback();
        });

    [GameStep(GamePhase.Start, 23)]
    internal void Start() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);
}
