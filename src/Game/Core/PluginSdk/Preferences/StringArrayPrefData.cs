using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace VURUD.Plugin.Pref;

/// <summary>A stored list, joined by commas, that can be read as texts or as whole numbers.</summary>
public sealed class StringArrayPrefData : StringPrefData
{
    private string[] _strArray;
    private int[] _intArray;

    public StringArrayPrefData(string key, string? defVal) : base(key, defVal) => Split();

    public StringArrayPrefData(string key, IEnumerable<string>? defVal) : this(key, Join(defVal)) { }

    public StringArrayPrefData(string key, IEnumerable<int>? defVal) : this(key, Join(defVal)) { }

    /// <summary>Setting null removes the list.</summary>
    [AllowNull]
    public IReadOnlyList<string> StrArray { get => _strArray; set => Value = Join(value); }

    /// <summary>The same list; what is no number counts as 0.</summary>
    [AllowNull]
    public IReadOnlyList<int> IntArray { get => _intArray; set => Value = Join(value); }

    public override void OnValueChanged()
    {
        Split();
        base.OnValueChanged();
    }

    private static string? Join<T>(IEnumerable<T>? list) =>
        list is null ? null : string.Join(',', list.Select(static item => Convert.ToString(item, CultureInfo.InvariantCulture)));

    private static int NumberIn(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    [MemberNotNull(nameof(_strArray), nameof(_intArray))]
    private void Split()
    {
        _strArray = string.IsNullOrEmpty(Value) ? [] : Value.Split(',');
        _intArray = Array.ConvertAll(_strArray, NumberIn);
    }
}
