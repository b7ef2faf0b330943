namespace Game.Meta;

/// <summary>When a package's quota is renewed.</summary>
public enum ShopPackageLimitType
{
    NotLimit = -1,
    LifeTime = 1,
    Daily = 2,
    Weekly = 3,
    Monthly = 4,

    /// <summary>Once in each weekly sale window.</summary>
    WeeklyEx = 5,
}
