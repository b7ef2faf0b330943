namespace Game.Battle;

/// <summary>A number for each of a few skill variables, from two lists that are paired by position.</summary>
public sealed class VariableValues
{
    private readonly int[] _variables;
    private readonly float[] _values;

    /// <exception cref="FormatException">A variable lacks its value or is named twice.</exception>
    public VariableValues(int[] variables, float[] values)
    {
        if (values.Length < variables.Length || variables.Distinct().Count() < variables.Length)
        {
            throw new FormatException($"the variables {string.Join('&', variables)} need one value each");
        }

        _variables = variables;
        _values = values;
    }

    public float this[VariableType variable] => TryGet(variable, out var value) ? value : 0;

    public bool TryGet(VariableType variable, out float value)
    {
        var index = _variables.AsSpan().IndexOf((int)variable);
        value = index < 0 ? 0 : _values[index];
        return index >= 0;
    }
}
