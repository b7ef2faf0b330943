/*
 * Copies an object graph by reflection. Copy either shares a value, returns the copy already made
 * of it, or builds a new array or object, whose elements or fields go through Copy again. The
 * copies made so far lie in _copies for the whole run, so each deep copy needs an instance of its
 * own.
 */
using System.Reflection;

namespace VURUD.Util;

/// <summary>One deep copy, in which an object met twice is copied once.</summary>
internal sealed class FieldCopier
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Compares by reference, so two equal but separate objects stay two in the copy.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>Texts and values are shared, and comparers too, without which a dictionary would not find its keys.</summary>
    public object? Copy(object? source) => source switch
    {
        null or string or ValueType => source,
        _ when source.GetType().GetInterfaces().Any(IsComparer) => source,
        _ when _copies.TryGetValue(source, out var known) => known,
        Array array => CopyArray(array),
        _ => CopyFields(source),
    };

    private static bool IsComparer(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() is var definition
        && (definition == typeof(IEqualityComparer<>) || definition == typeof(IComparer<>));

    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        // A derived type does not report the private fields of its bases, so each level is asked
        // for its own.
        for (var owner = type; owner is not null; owner = owner.BaseType)
        {
            foreach (var field in owner.GetFields(OwnFields))
            {
                yield return field;
            }
        }
    }

    private static int[] PlaceOf(Array array, int element)
    {
        var place = new int[array.Rank];
        // The last dimension runs fastest: in a zero-based 2 by 3 array, element 4 gives 4 / 3 = 1
        // remainder 1, then 1 / 2 = 0 remainder 1, so the place is [1, 1].
        for (var dimension = array.Rank - 1; dimension >= 0; dimension--)
        {
            (element, var index) = Math.DivRem(element, array.GetLength(dimension));
            place[dimension] = array.GetLowerBound(dimension) + index;
        }

        return place;
    }

    private Array CopyArray(Array source)
    {
        var copy = (Array)source.Clone();
        // Entered before the elements are copied, or an array that contains itself would recurse
        // without end.
        _copies[source] = copy;
        if (!source.GetType().GetElementType()!.IsValueType)
        {
            for (var i = 0; i < source.Length; i++)
            {
                var place = PlaceOf(source, i);
                // An element that cannot be copied stays the source's own, as the clone already
                // holds it.
                Attempt(() => copy.SetValue(Copy(source.GetValue(place)), place));
            }
        }

        return copy;
    }

    private object CopyFields(object source)
    {
        // Without a public parameterless constructor this throws: to the caller for the root, into
        // Attempt for anything deeper.
        var copy = Activator.CreateInstance(source.GetType())!;
        _copies[source] = copy;
        foreach (var field in FieldsOf(source.GetType()))
        {
            Attempt(() => field.SetValue(copy, Copy(field.GetValue(source))));
        }

        return copy;
    }

    // Some values cannot be copied, such as a delegate, which has no constructor to start from.
    private static void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception)
        {
        }
    }
}
