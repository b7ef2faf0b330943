using System.Globalization;

namespace Game.Battle;

/// <summary>How the numbered fields that are made from one template are named.</summary>
public sealed record FieldCompositionConfig(IReadOnlyList<FieldCompositionConfig.Regulation> regulations)
{
    /// <summary>Writes the names of one regulation into the log, one to a line.</summary>
    public void ShowNames(int index)
    {
        if (index >= 0 && index < regulations.Count)
        {
            Log.Error(string.Join('\n', regulations[index].Names));
        }
    }

    /// <param name="id">Its number.</param>
    /// <param name="template">The tree that the fields share.</param>
    /// <param name="format">The name, with {0} for the number.</param>
    /// <param name="min">The first number.</param>
    /// <param name="max">The number after the last.</param>
    public sealed record Regulation(int id, FieldNode? template, string format, int min, int max)
    {
        public IEnumerable<string> Names => Enumerable.Range(min, Math.Max(0, max - min))
            .Select(number => string.Format(CultureInfo.InvariantCulture, format, number));
    }
}
