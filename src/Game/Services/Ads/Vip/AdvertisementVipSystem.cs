namespace Game.Services;

/// <summary>Every video watched is a point towards a level with attribute bonuses; the level follows from the saved count alone.</summary>
public sealed class AdvertisementVipSystem() : BaseSystem(SystemType_AttributeRelated.AdvertisementVip)
{
    private const int NotComputed = -1;

    public int CurrentAdvertisementVipLevel
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                ReCalculateParameters();
            }
        }
    }

    private AdvertisementVipTableData? Row => AdvertisementVipTableDatas.GetTableData(CurrentAdvertisementVipLevel);

    public float GetBonusValue_0() => Row?.value_0 ?? 0;

    public float GetBonusValue_1() => Row?.value_1 ?? 0;

    /// <summary>The videos gathered inside the level, and those needed to leave it.</summary>
    public (int Current, int Max) GetUpgradeProgress()
    {
        AdvertisementVipTableDatas.GetLevelByExp(AdProxy.GetInstance().AllPlayTimes, out var gathered);
        return (gathered, Row?.expOfUpgrade ?? -1);
    }

    /// <summary>The level for a count of videos; below 1 it is the player's own.</summary>
    public int GetAdvertisementVipLevel(int plays) =>
        AdvertisementVipTableDatas.GetLevelByExp(plays < 1 ? AdProxy.GetInstance().AllPlayTimes : plays, out _);

    public override void Init()
    {
        base.Init();
        MSG_AD_PLAYTIMES_CHANGED.Listen(SingletonManager.UserScope, OnAdPlayTimesChanged);
        CurrentAdvertisementVipLevel = NotComputed;
        CurrentAdvertisementVipLevel = GetAdvertisementVipLevel(NotComputed);
    }

    private void ReCalculateParameters()
    {
        ClearContributions();
        if (Row is { } row)
        {
            Contribute(AttributeParametersMark.First(row.AttributeParameters1), (OperationData)row.value_0);
            Contribute(AttributeParametersMark.First(row.AttributeParameters2), (OperationData)row.value_1);
            Contribute(AttributeParametersMark.First(row.HideParameters), (OperationData)row.value_2);
            ReportAll();
        }
    }

    private void OnAdPlayTimesChanged(int adID, int plays) => CurrentAdvertisementVipLevel = GetAdvertisementVipLevel(plays);
}
