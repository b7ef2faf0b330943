/*
 * Measures earnings in currencies that are kept either as whole counts or as OperationData, the
 * big-number form. The group in GameConstants that holds taskCondition_1 decides which of the two
 * applies. Both are turned into OperationData, so that Check, GetShare and GetLabel can compare
 * and divide them in one way.
 */
using static Game.Meta.TaskProgress;

namespace Game.Meta;

/// <summary>The task of earning an amount of one currency in the manor; the amount may be a big number.</summary>
public sealed class ManorCurrencyTaskFunction : ITaskCheckFunctionStrategy
{
    private const long LargestWrittenOut = 1000;

    /// <summary>
    /// The group test comes first because a currency in neither group could otherwise pass a target
    /// of 0 with nothing earned.
    /// </summary>
    public bool Check(TaskTableData task) => (IsWhole(task) || IsBig(task)) && Earned(task) >= Target(task);

    public string GetDesc(TaskTableData task) => GetDescWithTarget(task);

    public string GetDescWithProgress(TaskTableData task) => GetDescWithTarget(task);

    public string GetDescWithTarget(TaskTableData task)
    {
        var currency = Localization.Format(CurrencyHelper.GetCurrencyNameKey(task.taskCondition_1));
        var amounts = IsBig(task) ? $"{Earned(task)}/{Write(Target(task))}" : $"{Count(task)}/{task.taskCondition_2}";
        return Localization.Format(task.taskTipsKey, Coloured(currency), Coloured(amounts));
    }

    /// <summary>
    /// A target of zero or less counts as met, which also avoids dividing by it. The share has no
    /// upper cap: twice the target gives 2.
    /// </summary>
    public float GetShare(TaskTableData task) => Target(task).GreaterThanZero ? (Earned(task) / Target(task)).ToFloat() : 1;

    public string GetLabel(TaskTableData task) => $"{Write(Earned(task))}/{Write(Target(task))}";

    private static bool IsWhole(TaskTableData task) => GameConstants.CURRENCY_TYPE_LONG_COUNT_GROUP.Contains(task.taskCondition_1);

    private static bool IsBig(TaskTableData task) => GameConstants.CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(task.taskCondition_1);

    private static OperationData Target(TaskTableData task) => OperationData.Create(task.taskCondition_2, task.taskCondition_3);

    private static long Count(TaskTableData task) => IsWhole(task) && TaskValues.IsCounted(task) ? TaskValues.Keyed(task) : 0;

    /// <summary>
    /// A big-number entry in the record wins; without one the whole count stands in, which is 0 for
    /// a task that does not count after activation.
    /// </summary>
    private static OperationData Earned(TaskTableData task) =>
        TaskValues.IsCounted(task) && TaskValues.Record(task)?.OperationDataDic.GetValueOrDefault(task.taskCondition_1) is { } amount
            ? OperationData.ReadRTSOperationData(amount)
            : (OperationData)Count(task);

    /// <summary>
    /// Amounts up to and including 1000 are written as plain integers; larger ones take
    /// OperationData's own notation.
    /// </summary>
    private static string Write(OperationData amount) =>
        amount <= (OperationData)LargestWrittenOut ? $"{(long)amount}" : amount.ToString();
}
