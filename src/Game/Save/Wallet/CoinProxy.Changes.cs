/*
 * Changes balances: Gain, TrySpend and the animated gains lead to OperateCoin, which picks
 * OperateData, OperateNum or OperateKey by the currency's group. Those compute the new balance,
 * refuse one below zero before writing anything, then save it and post a message. On success
 * OperateCoin also reports the change to BIEventHelper. ResetValue writes starting balances
 * directly, and RefillForNewDay tops up keys and arena coupons through the normal path.
 */
using static Game.Config.GameConstants;

namespace Game.Save;

// The only road by which a balance changes.
public sealed partial class CoinProxy
{
    /// <summary>
    /// Id of the BaseConfig entry that holds the number of arena coupons a new day fills up to.
    /// </summary>
    private const int ArenaCouponConfig = 72;

    public bool Gain(int type, long num, CurrencyObtainPass pass) => OperateCoin(type, num, MonitorOperation.Plus, false, pass);

    public bool Gain(int type, OperationData num, CurrencyObtainPass pass) => OperateCoin(type, num, MonitorOperation.Plus, false, pass);

    public bool TrySpend(int type, long num, CurrencyObtainPass pass) => OperateCoin(type, num, MonitorOperation.Minus, false, pass);

    public bool TrySpend(int type, OperationData num, CurrencyObtainPass pass) =>
        OperateCoin(type, num, MonitorOperation.Minus, false, pass);

    /// <summary>
    /// False when the balance would fall below zero. With <paramref name="isLimit"/> a gain of keys adds free ones, up to their cap.
    /// </summary>
    public bool OperateCoin(int type, long num, MonitorOperation operation, bool isLimit, CurrencyObtainPass pass)
    {
        // Nothing to change counts as success, before the type is even checked, and causes no
        // message or report.
        if (num == 0)
        {
            return true;
        }

        var done = GroupOf(type) switch
        {
            Group.BigNumber => OperateData(type, OperationData.Create(num, 0), operation, pass),
            Group.Integer => OperateNum(type, num, operation, pass),
            Group.Key => OperateKey(type, num, operation, isLimit),
            _ => Unknown(type, false),
        };
        if (done)
        {
            // num is a positive amount with the direction held in operation, so a spend is negated
            // here for the report.
            BIEventHelper.SendCurrencyExchangeMsg(type, operation, operation == MonitorOperation.Minus ? -num : num, pass);
        }

        return done;
    }

    /// <summary>For amounts computed as big numbers; an integer currency rounds them, and keys do not take them.</summary>
    public bool OperateCoin(int type, OperationData modifiedData, MonitorOperation operation, bool isLimit, CurrencyObtainPass pass)
    {
        if (modifiedData.IsZero)
        {
            return true;
        }

        // Keys have no case here, so they end in Unknown: an error is logged and false returned.
        var done = GroupOf(type) switch
        {
            Group.BigNumber => OperateData(type, modifiedData, operation, pass),
            Group.Integer => OperateNum(type, RoundToWhole(modifiedData), operation, pass),
            _ => Unknown(type, false),
        };
        if (done)
        {
            BIEventHelper.SendCurrencyExchangeMsgNew(type, operation, modifiedData, pass);
        }

        return done;
    }

    public void AddCoinWithAnimation(int type, int num, Vector2 startPosition, bool isFree, bool flyingStartPosOnUI,
        CurrencyObtainPass pass)
    {
        // isFree goes in as isLimit, so for keys it selects the capped free count; for other
        // currencies it has no effect.
        OperateCoin(type, num, MonitorOperation.Plus, isFree, pass);
        if (num > 0)
        {
            MSG_FLYING_COIN.Post(type, num, startPosition, flyingStartPosOnUI);
        }
    }

    public void AddCoinWithAnimation_OD(int type, OperationData num, Vector2 startPosition, bool flyingStartPosOnUI,
        CurrencyObtainPass pass)
    {
        Gain(type, num, pass);
        if (num.GreaterThanZero)
        {
            // The amount is a big number and does not go into the message; -1 takes the place
            // where AddCoinWithAnimation posts its int count.
            MSG_FLYING_COIN.Post(type, -1, startPosition, flyingStartPosOnUI);
        }
    }

    /// <summary>Puts a currency back to its starting balance, without telling anyone.</summary>
    public void ResetValue(int type)
    {
        switch (GroupOf(type))
        {
            case Group.BigNumber:
                Data.OperationDatas[type] = InitializaCoinHelper.GetInitializaData(type).ToRTSOperationData();
                break;
            case Group.Integer:
                Data.Numbers[type] = InitializaCoinHelper.GetInitializaNumber(type);
                break;
            case Group.Key:
                // Replaces the whole entry, so normal keys are dropped along with the old free
                // count.
                Data.Keys[type] = new RTSKey { KeyID = type, FreeCount = InitializaCoinHelper.GetInitializaKey(type) };
                break;
        }
    }

    private bool OperateData(int type, OperationData data, MonitorOperation operation, CurrencyObtainPass pass)
    {
        var result = operation == MonitorOperation.Plus ? GetOperationCount(type) + data : GetOperationCount(type) - data;
        // Written as "is not >= 0" so that NaN is refused too; "< 0" would let it through into the
        // save.
        if (result.Number is not >= 0)
        {
            return false;
        }

        Data.OperationDatas[type] = result.ToRTSOperationData();
        MSG_COIN_CHANGED.Post(type, GetOperationCount(type), operation, data, pass);
        return true;
    }

    private bool OperateNum(int type, long num, MonitorOperation operation, CurrencyObtainPass pass)
    {
        // A monitor may cut the amount, and modifValue: true makes it book the answer. Without a
        // monitor the amount stays as it is.
        num = _numberMonitors.GetValueOrDefault(type)?.BeforeModify(type, num, operation, pass, modifValue: true) ?? num;
        // The monitor let nothing through; this counts as done, with the balance untouched and no
        // MSG_COIN_CHANGED.
        if (num == 0)
        {
            return true;
        }

        // The Int128 operand makes the whole sum Int128, so neither the addition nor the negation
        // overflows. A sum beyond long.MaxValue is held at that value; 5 minus 8 gives -3 and is
        // refused below.
        var result = long.CreateSaturating(GetNumber(type) + (operation == MonitorOperation.Plus ? num : -(Int128)num));
        if (result < 0)
        {
            return false;
        }

        Data.Numbers[type] = result;
        MSG_COIN_CHANGED.Post(type, result, operation, num, pass);
        return true;
    }

    private bool OperateKey(int type, long num, MonitorOperation operation, bool isFree)
    {
        // A key without an entry starts empty; the new object enters the save only if the
        // operation succeeds.
        var key = Data.Keys.GetValueOrDefault(type) ?? new RTSKey { KeyID = type };
        Int128 free = key.FreeCount;
        Int128 normal = key.NormalCount;
        if (operation == MonitorOperation.Minus)
        {
            // Free keys go first and normal ones cover the rest: with 2 free and 3 normal,
            // spending 4 leaves 0 free and 1 normal.
            var spentFree = Int128.Min(free, num);
            free -= spentFree;
            normal -= num - spentFree;
        }
        else if (isFree)
        {
            // With 3 free keys, a gain of 4 and a cap of 5, the result is 5 and the surplus is
            // lost.
            free = Int128.Min(free + num, GetMaxFreeCountOfKey(type));
        }
        else
        {
            normal += num;
        }

        // Checked before the key is touched: 2 free and 1 normal minus 4 gives 0 and -1, so the
        // spend fails and both counts stay.
        if (free + normal < 0)
        {
            return false;
        }

        key.FreeCount = int.CreateSaturating(free);
        key.NormalCount = int.CreateSaturating(normal);
        Data.Keys[type] = key;
        MSG_KEY_MODIFY.Post(type, GetKeyCount(type));
        return true;
    }

    private void RefillForNewDay()
    {
        // The listener from the constructor lives in the game scope, so a new day can arrive while
        // no archive is loaded.
        if (!IsLoaded)
        {
            return;
        }

        foreach (var key in CURRENCY_TYPE_KEY_GROUP.Order())
        {
            // Adding the full cap with isLimit fills up from any count: 2 free keys with a cap of
            // 5 give min(2 + 5, 5) = 5. Normal keys are unaffected.
            OperateCoin(key, GetMaxFreeCountOfKey(key), MonitorOperation.Plus, isLimit: true, CurrencyObtainPass.副本);
        }

        // Fills up to the configured number rather than adding it: with 5 configured and 3 held, 2
        // are gained, and a larger stock is left alone.
        var missingCoupons = BaseConfig.Int(ArenaCouponConfig) - GetNumber(CURRENCY_TYPE_ARENA_CHALLENGE_COUPON);
        if (missingCoupons > 0)
        {
            Gain(CURRENCY_TYPE_ARENA_CHALLENGE_COUPON, missingCoupons, CurrencyObtainPass.副本);
        }
    }
}
