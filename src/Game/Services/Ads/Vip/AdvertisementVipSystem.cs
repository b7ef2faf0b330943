namespace Game.Services;

/// <summary>Every offer taken is a point towards a level with attribute bonuses; the level follows from the saved count alone.</summary>
public sealed class AdvertisementVipSystem() : BaseSystem(SystemType_AttributeRelated.AdvertisementVip)
{
    private readonly Scope _listening = new();
    private AdvertisementVipTableData? _row;

    public int CurrentAdvertisementVipLevel => _row?.level ?? 0;

    public float GetBonusValue_0() => _row?.value_0 ?? 0;

    public float GetBonusValue_1() => _row?.value_1 ?? 0;

    /// <summary>The plays gathered inside the level, and those needed to leave it.</summary>
    public (int Current, int Max) GetUpgradeProgress() => (Find().Plays, _row?.expOfUpgrade ?? -1);

    public override void Init()
    {
        base.Init();
        _row = null;
        _listening.Dispose();
        MSG_AD_PLAYTIMES_CHANGED.Listen(SingletonManager.UserScope.Add(_listening), (_, _) => FollowPlays());
        FollowPlays();
    }

    private static (AdvertisementVipTableData? Row, int Plays) Find()
    {
        var rows = Rows<AdvertisementVipTableData>.All;
        var plays = AdProxy.GetInstance().AllPlayTimes;
        foreach (var row in rows)
        {
            if (row.expOfUpgrade < 0 || plays < row.expOfUpgrade || row == rows[^1])
            {
                return (row, plays);
            }

            plays -= row.expOfUpgrade;
        }

        return (null, 0);
    }

    private void FollowPlays()
    {
        if (Find().Row is not { } row || row == _row)
        {
            return;
        }

        _row = row;
        ClearContributions();
        Contribute(AttributeParametersMark.First(row.AttributeParameters1), (OperationData)row.value_0);
        Contribute(AttributeParametersMark.First(row.AttributeParameters2), (OperationData)row.value_1);
        Contribute(AttributeParametersMark.First(row.HideParameters), (OperationData)row.value_2);
        ReportAll();
    }
}
