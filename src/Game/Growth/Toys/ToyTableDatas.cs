/*
 * Looks up toy rows by ID and gives null for an unknown one, so callers can pass the -1 that
 * stands for no toy.
 */
namespace Game.Growth;

/// <summary>The kinds, qualities and quirks of toys.</summary>
public static class ToyTableDatas
{
    public static ToyQuality? GetToyQuality(int quality) => Rows<ToyQuality>.Find(quality);

    public static ToyTemplate? GetToyTemplate(int toyId) => Rows<ToyTemplate>.Find(toyId);

    public static ToyAttribute? GetToyAttribute(int id) => Rows<ToyAttribute>.Find(id);

    public static bool HasToyTemplate(int toyId) => GetToyTemplate(toyId) != null;
}
