/// <summary>Provides the bonuses of the ad-free card; there are none so far.</summary>
public sealed class AdvertisementVipSystem() : BaseSystem(SystemType_AttributeRelated.AdvertisementVip);
