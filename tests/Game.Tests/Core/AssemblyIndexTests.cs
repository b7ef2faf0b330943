/*
 * Compares AssemblyIndex with a plain reflection search for the concrete, closed classes below an
 * ancestor; the comparison covers their order as well.
 */
namespace Game.Tests;

public sealed class AssemblyIndexTests
{
    [Theory]
    [InlineData(typeof(GameState))]
    [InlineData(typeof(UIBaseView))]
    [InlineData(typeof(ArchivesModelBase))]
    [InlineData(typeof(ArchiveStore<,>))]
    public void TheIndexFindsTheClassesThatTheAssemblyHas(Type ancestor)
    {
        var expected = ancestor.Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false } && Ancestors(type).Contains(ancestor));

        Assert.Equal(expected, AssemblyIndex.ClassesBelow(ancestor));
    }

    /// <summary>
    /// Starts at the parent, so a type is not its own ancestor. Generic parents are reduced to
    /// their definition, which lets ArchiveStore&lt;,&gt; match its closed forms.
    /// </summary>
    private static IEnumerable<Type> Ancestors(Type type)
    {
        while (type.BaseType is { } parent)
        {
            yield return parent.IsGenericType ? parent.GetGenericTypeDefinition() : parent;
            type = parent;
        }
    }
}
