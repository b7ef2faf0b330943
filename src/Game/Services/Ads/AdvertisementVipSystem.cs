/// <summary>Provides the bonuses of the ad-free card; there are none so far.</summary>
public sealed class AdvertisementVipSystem() : BaseSystem(SystemType_AttributeRelated.AdvertisementVip)
{
    public int CurrentAdvertisementVipLevel => 0;

    public float GetBonusValue_0() => 0;

    public float GetBonusValue_1() => 0;
}
