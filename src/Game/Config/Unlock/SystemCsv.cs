/*
 * Turns a table row into an unlock rule and evaluates it against the state of its conditions.
 * Create converts the expression to postfix and fills the slots; a digit in the expression is the
 * index of a slot. Check asks each condition about the present state, while OnMsg passes an event
 * on to them. Both change only the conditions and leave the verdict to Calculate, which reads the
 * postfix text with a stack.
 */
using System.Text;

namespace Game.Config;

/// <summary>The unlock rule of one system: an expression of "&amp;", "|" and brackets over up to five condition slots.</summary>
public sealed class SystemCsv
{
    public const string TableName = "system_open";

    private const int SlotCount = 5;

    private SystemCsv(string id, string postfix, SystemCondition?[] conditions)
    {
        systemId = id;
        openExpression = postfix;
        openConditions = conditions;
    }

    public string systemId { get; }

    /// <summary>The expression in postfix form; an empty one never holds.</summary>
    public string openExpression { get; }

    /// <summary>
    /// Holds five entries for a rule that was read, null where a slot is unused, and none for a
    /// malformed rule.
    /// </summary>
    public IReadOnlyList<SystemCondition?> openConditions { get; }

    /// <summary>Reads a rule. A malformed one is logged and never holds, so that a mistake cannot give a feature away.</summary>
    public static SystemCsv Create(TableDatas.RowHandle row)
    {
        try
        {
            var conditions = Enumerable.Range(0, SlotCount).Select(slot => ReadCondition(row, slot));
            return new SystemCsv(row.ID, ConvertInfixToSuffix(row.Text("OpenExpression")), [.. conditions]);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Error($"System {row.ID} of table {TableName} stays locked: {error.Message}");
            return new SystemCsv(row.ID, "", []);
        }
    }

    /// <summary>Operators have no precedence: each applies to everything on its right, so 0&amp;1|2 is 0 and (1 or 2).</summary>
    public static string ConvertInfixToSuffix(string infix)
    {
        var postfix = new StringBuilder();
        var operators = new Stack<char>();
        foreach (var symbol in infix)
        {
            if (char.IsAsciiDigit(symbol))
            {
                postfix.Append(symbol);
            }
            else if (symbol is '&' or '|' or '(')
            {
                // An operator waits here until its bracket closes or the text ends, even when
                // another operator follows; this makes the right side bind first.
                operators.Push(symbol);
            }
            else if (symbol == ')')
            {
                CloseBracket(operators, postfix);
            }
            else
            {
                Log.Error("存在不合法的字符 : " + symbol);
            }
        }

        // The stack lists its newest operator first, so 0&1|2 leaves "012" plus "|&", giving
        // 012|&. A bracket still on the stack was never closed.
        return operators.Contains('(')
            ? throw new FormatException("A bracket is never closed.")
            : postfix.Append([.. operators]).ToString();
    }

    /// <summary>
    /// For 012|&amp; with slots 0 and 2 reached but not 1, the "|" turns false and true into true,
    /// then "&amp;" joins that with slot 0 to give true. An operator short of two operands makes
    /// the rule fail.
    /// </summary>
    public bool Calculate()
    {
        var values = new Stack<bool>();
        foreach (var symbol in openExpression)
        {
            if (char.IsAsciiDigit(symbol))
            {
                values.Push(GetReach(symbol - '0'));
            }
            else if (values.TryPop(out var right) && values.TryPop(out var left))
            {
                values.Push(symbol == '&' ? left && right : left || right);
            }
            else
            {
                return false;
            }
        }

        return values.TryPeek(out var result) && result;
    }

    /// <summary>A slot without a condition counts as reached.</summary>
    public bool GetReach(int slot) => openConditions.ElementAtOrDefault(slot)?.IsReach ?? true;

    public bool Check(Func<SystemConditionType, int, bool> hasReached)
    {
        foreach (var condition in openConditions)
        {
            condition?.Check(hasReached);
        }

        return Calculate();
    }

    /// <summary>
    /// True only if this event newly reached a condition and the rule now holds. The |= does not
    /// short-circuit, so every condition hears the event even after one has changed.
    /// </summary>
    public bool OnMsg(SystemConditionType type, SMValue value)
    {
        var changed = false;
        foreach (var condition in openConditions)
        {
            changed |= condition?.OnMsg(type, value) ?? false;
        }

        return changed && Calculate();
    }

    /// <summary>
    /// A missing column or blank cell gives null, as does type 0. Text that is no number throws,
    /// which makes Create lock the whole rule.
    /// </summary>
    private static SystemCondition? ReadCondition(TableDatas.RowHandle row, int slot)
    {
        var cell = row.Contains("ConditionOpen" + slot) ? row.Text("ConditionOpen" + slot) : "";
        if (string.IsNullOrWhiteSpace(cell))
        {
            return null;
        }

        return CellParser.TryParse(cell, out int type)
            ? SystemCondition.Create((SystemConditionType)type, row.Text("OpenPara" + slot))
            : throw new FormatException($"\"{cell}\" is no condition type.");
    }

    /// <summary>
    /// Moves operators to the output back to the nearest open bracket, which is dropped:
    /// (0&amp;1)|2 becomes 01&amp;2|.
    /// </summary>
    private static void CloseBracket(Stack<char> operators, StringBuilder postfix)
    {
        while (operators.TryPop(out var symbol))
        {
            if (symbol == '(')
            {
                return;
            }

            postfix.Append(symbol);
        }

        throw new FormatException("A bracket is closed that was never opened.");
    }
}
