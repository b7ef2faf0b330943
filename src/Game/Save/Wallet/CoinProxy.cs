/*
 * Reads balances and looks after the wallet's life cycle. GroupOf sorts a currency id into one of
 * three groups, and the group decides which map of RTSCoin holds the balance and how it is read.
 * OnFinished gives currencies missing from the archive their starting balance through ResetValue.
 * Monitors registered here are asked by OperateNum before an integer balance changes, and
 * ChangeUser drops them together with the loaded data.
 */
using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Save;

/// <summary>The wallet. A currency is held as a big number, as an integer or as keys, depending on its id; this half only reads.</summary>
public sealed partial class CoinProxy : ArchiveStore<CoinProxy, RTSCoin>
{
    /// <summary>
    /// Kept in memory and not in the save, so activities have to register again after ChangeUser.
    /// </summary>
    private readonly Dictionary<int, ICoinNumberMonitor> _numberMonitors = [];

    public CoinProxy() => MSG_PAST_DAYS.Listen(SingletonManager.GameScope, _ => RefillForNewDay());

    private enum Group
    {
        None,
        BigNumber,
        Integer,
        Key,
    }

    /// <summary>
    /// Keeps the sign and maps 0 to 0, where the logarithm would be minus infinity: 1000 gives 3
    /// and -1000 gives -3.
    /// </summary>
    public static float ConvertToLog(long number) => number == 0 ? 0 : Math.Sign(number) * MathF.Log10(MathF.Abs(number));

    /// <summary>Runs an action after every change of one currency's balance, as long as the owner lives.</summary>
    public static void WhenChanged(int type, Scope owner, Action action) => MSG_COIN_CHANGED.Listen(owner, (changed, _, _, _, _) =>
    {
        if (changed == type)
        {
            action();
        }
    });

    /// <summary>
    /// Reads the table's FreeCeiling column and throws if that cell holds no integer.
    /// </summary>
    public static int GetMaxFreeCountOfKey(int keyId) => CurrencyHelper.GetFreeUpperLimit(keyId);

    public OperationData GetOperationCount(int type) =>
        Data.OperationDatas.GetValueOrDefault(type) is { } stored ? OperationData.ReadRTSOperationData(stored) : OperationData.Zero;

    public long GetNumber(int type) => Data.Numbers.GetValueOrDefault(type);

    /// <summary>
    /// Adds as long and then clamps, since two large int counts could overflow into a negative
    /// total.
    /// </summary>
    public int GetKeyCount(int type) =>
        Data.Keys.GetValueOrDefault(type) is { } key ? int.CreateSaturating((long)key.FreeCount + key.NormalCount) : 0;

    /// <summary>The balance of any currency as a big number, for display and for comparing with big prices.</summary>
    public OperationData GetBalance(int type) => GroupOf(type) == Group.BigNumber ? GetOperationCount(type) : GetWholeCount(type);

    public bool CanAfford(int type, long price) =>
        GroupOf(type) == Group.BigNumber ? GetOperationCount(type) >= (OperationData)price : GetWholeCount(type) >= price;

    /// <summary>
    /// Rounds the price just as OperateCoin does, so the check and the later charge agree: a price
    /// of 2.4 costs 2 of an integer currency.
    /// </summary>
    public bool CanAfford(int type, OperationData price) =>
        GroupOf(type) == Group.BigNumber ? GetOperationCount(type) >= price : GetWholeCount(type) >= RoundToWhole(price);

    /// <summary>
    /// isForUI matters for big numbers alone: ToString for display, ToJson for reports. Integers
    /// and keys give the same digits in both cases.
    /// </summary>
    public string GetCountStr(int type, bool isForUI = true) => GroupOf(type) switch
    {
        Group.BigNumber => isForUI ? GetOperationCount(type).ToString() : GetOperationCount(type).ToJson(),
        Group.None => Unknown(type, ""),
        _ => GetWholeCount(type).ToString(CultureInfo.InvariantCulture),
    };

    public float GetCountLog(int type) => GroupOf(type) switch
    {
        Group.BigNumber => GetOperationCount(type).Log,
        Group.None => Unknown(type, 0f),
        _ => GetNumberLog(type),
    };

    public float GetNumberLog(int type) => ConvertToLog(GetNumber(type));

    /// <summary>How much of a gain the currency's monitor would let through.</summary>
    public long GetCouldAddLimitCoin(int type, long num, CurrencyObtainPass pass) =>
        _numberMonitors.GetValueOrDefault(type)?.BeforeModify(type, num, MonitorOperation.Plus, pass, modifValue: false) ?? num;

    /// <summary>
    /// The first monitor stays; a second one is logged as an error and ignored. Call
    /// ClearNumberMonitor before setting another.
    /// </summary>
    public void SetNumberMonitor(int type, ICoinNumberMonitor monitor)
    {
        if (!_numberMonitors.TryAdd(type, monitor))
        {
            DebugLog.Error("错误：重复设置number货币检测者");
        }
    }

    public void ClearNumberMonitor(int type) => _numberMonitors.Remove(type);

    /// <summary>When a currency that recovers over time last did so; its feature keeps the stamp.</summary>
    public long GetCoinAutoRecoveryTimeStamp(int coinType)
    {
        // The first query saves 0, so the indexer at the end finds an entry.
        if (!Data.CoinAutoRecoveryTimeStamp.TryGetValue(coinType, out var stamp))
        {
            SetCoinAutoRecoveryTimeStamp(coinType, 0);
        }
        else if (WrongClock.HoldsUp(stamp))
        {
            // When WrongClock.HoldsUp objects to the saved stamp, recovery starts again from the
            // current time.
            SetCoinAutoRecoveryTimeStamp(coinType, TimeHelper.GetTimeStamp());
        }

        return Data.CoinAutoRecoveryTimeStamp[coinType];
    }

    public void SetCoinAutoRecoveryTimeStamp(int coinType, long timeStamp) => Data.CoinAutoRecoveryTimeStamp[coinType] = timeStamp;

    /// <summary>Gives every currency that the archive lacks its starting balance.</summary>
    public override void OnFinished()
    {
        // Compares ids and not amounts, so a balance spent down to 0 is not refilled. ToList
        // completes the comparison before ResetValue adds to the same maps.
        CURRENCY_TYPE_OPERATION_DATA_GROUP.Except(Data.OperationDatas.Keys())
            .Concat(CURRENCY_TYPE_LONG_COUNT_GROUP.Except(Data.Numbers.Keys()))
            .Concat(CURRENCY_TYPE_KEY_GROUP.Except(Data.Keys.Keys()))
            .ToList()
            .ForEach(ResetValue);
    }

    public override void ChangeUser()
    {
        Unload();
        _numberMonitors.Clear();
    }

    /// <summary>
    /// The first match wins, so an id listed in several groups counts as a big number before an
    /// integer, and as an integer before a key.
    /// </summary>
    private static Group GroupOf(int type) =>
        CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(type) ? Group.BigNumber
        : CURRENCY_TYPE_LONG_COUNT_GROUP.Contains(type) ? Group.Integer
        : CURRENCY_TYPE_KEY_GROUP.Contains(type) ? Group.Key
        : Group.None;

    /// <summary>
    /// Halves round to the even neighbour (2.5 becomes 2), and amounts beyond the range of long are
    /// clamped to its limits.
    /// </summary>
    private static long RoundToWhole(OperationData amount) => long.CreateSaturating(MathF.Round(amount.ToFloat()));

    /// <summary>
    /// Logs the unknown id and hands back the caller's fallback, so the game goes on instead of
    /// throwing.
    /// </summary>
    private static T Unknown<T>(int type, T answer)
    {
        DebugLog.Error($"错误的货币操作类型{type}");
        return answer;
    }

    /// <summary>
    /// An id in no group is read from Numbers, giving 0 if it has no entry there, without the error
    /// that Unknown logs.
    /// </summary>
    private long GetWholeCount(int type) => GroupOf(type) == Group.Key ? GetKeyCount(type) : GetNumber(type);
}
