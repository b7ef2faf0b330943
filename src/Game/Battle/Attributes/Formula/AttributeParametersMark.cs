using System.Collections.Concurrent;
using System.Globalization;

namespace Game.Battle;

/// <summary>
/// The target of a bonus as tables write it, "role types&amp;attribute&amp;slot": for example 1&amp;101&amp;201 or
/// 1|2&amp;102&amp;101.
/// </summary>
public readonly record struct AttributeParametersMark(
    int affectedRoleType, int affectedAttributeID, AttributeFormulaParameters.Type parameterType)
{
    public static readonly AttributeParametersMark Error = new(-1, -1, AttributeFormulaParameters.Type.Invalid);

    public static readonly IReadOnlyList<AttributeParametersMark> ERROR_MASK = [Error];

    private static readonly ConcurrentDictionary<(string, char, char), IReadOnlyList<AttributeParametersMark>> Parsed = new();

    public bool IsValid => affectedRoleType >= 0;

    /// <summary>The key of the mark in a provider's map.</summary>
    public (int RoleType, int AttributeID) Key => (affectedRoleType, affectedAttributeID);

    /// <summary>The attribute's name in the current language.</summary>
    public string name => affectedAttributeID < 1 ? "" : AttributeMsgTableData.GetName(affectedAttributeID);

    public string icon => affectedAttributeID < 1 ? "" : AttributeMsgTableData.GetIconName(affectedAttributeID) ?? "";

    /// <summary>The first mark of a cell, which is all that most tables use; the error mark when the cell names none.</summary>
    public static AttributeParametersMark First(string? cell) => ReadString_A(cell) is [var first, ..] ? first : Error;

    /// <summary>One mark per role type of the cell; <see cref="ERROR_MASK"/> when it cannot be read.</summary>
    public static IReadOnlyList<AttributeParametersMark> ReadString_A(string? str, char splitChar = '&', char splitChar2 = '|')
    {
        if (string.IsNullOrEmpty(str))
        {
            return ERROR_MASK;
        }

        if (Parsed.TryGetValue((str, splitChar, splitChar2), out var known))
        {
            return known;
        }

        var parts = str.Split(splitChar, StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != 3)
        {
            return ERROR_MASK;
        }

        if (Parse(parts, splitChar2) is { } marks)
        {
            return Parsed[(str, splitChar, splitChar2)] = marks;
        }

        Log.Error("解析属性ID失败：" + str);
        return ERROR_MASK;
    }

    /// <summary>A cell with a single role type; the error mark on any failure.</summary>
    public static AttributeParametersMark ReadString(string? str, char splitChar = '&')
    {
        var parts = (str ?? "").Split(splitChar, StringSplitOptions.RemoveEmptyEntries);
        return parts.Length == 3 && Parse(parts, splitChar) is [var mark] ? mark : Error;
    }

    public override string ToString() =>
        $"affectedRoleType={affectedRoleType}, affectedAttributeID={affectedAttributeID}, parameterType={parameterType}";

    private static AttributeParametersMark[]? Parse(string[] parts, char listSeparator)
    {
        if (Number(parts[1]) is not { } attribute || Number(parts[2]) is not { } number)
        {
            return null;
        }

        var slot = (AttributeFormulaParameters.Type)number;
        if (!Enum.IsDefined(slot) || (!parts[0].Contains(listSeparator) && Number(parts[0]) is null))
        {
            return null;
        }

        var roleTypes = parts[0].Split(listSeparator).Select(Number).OfType<int>();
        return [.. roleTypes.Select(roleType => new AttributeParametersMark(roleType, attribute, slot))];
    }

    private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
