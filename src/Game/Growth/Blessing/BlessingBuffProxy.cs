/*
 * Stores the blessings' saved state, while BlessingBuffSystem decides when to change it. Setters
 * reach an item through GetBlessingBuffItemData, which adds a missing one, so no type has to be
 * set up beforehand. Gaining the AutoBlessing buff turns the privilege on.
 */
namespace Game.Growth;

/// <summary>Keeps each blessing's level and start, and the privilege that renews them by itself. The privilege is never lost.</summary>
public sealed class BlessingBuffProxy : ArchiveStore<BlessingBuffProxy, RTSBlessingBuffData>
{
    public BlessingBuffProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, (type, status) =>
    {
        if (type == GlobalBuffType.AutoBlessing && status == GlobalBuffStatusType.AfterAdd)
        {
            SetBlessingBuffVip();
        }
    });

    public bool IsBlessingBuffVip => Data.IsBlessingBuffVip;

    public void SetBlessingBuffVip()
    {
        // Must be set before the message below is posted, since the system's Resume answers it by
        // reading this flag.
        Data.IsBlessingBuffVip = true;
        Data.BlessingBuffVipEffectTime = TimeHelper.GetTimeStamp();
        MSG_BLESSING_BUFF_VIP.Post();
    }

    /// <summary>
    /// Returns the stored item itself, so writes to it change the saved data.
    /// </summary>
    public RTSBlessingBuffItemData GetBlessingBuffItemData(int blessingBuffType)
    {
        if (!Data.DataDic.TryGetValue(blessingBuffType, out var item))
        {
            Data.DataDic.Add(blessingBuffType, item = new RTSBlessingBuffItemData { BuffID = blessingBuffType });
        }

        return item;
    }

    public void SetBlessingBuffLevel(int type, int level, int exp)
    {
        var item = GetBlessingBuffItemData(type);
        (item.BuffLv, item.BuffExp) = (level, exp);
    }

    public void SetBlessingBuffTimer(int type, long start) => GetBlessingBuffItemData(type).BuffInForceTime = start;

    /// <summary>
    /// Adds experience without raising the level; UpgradeBlessBuff does that afterwards.
    /// </summary>
    public void IncreaseBlessingBuffExp(int type, int exp) => GetBlessingBuffItemData(type).BuffExp += exp;
}
