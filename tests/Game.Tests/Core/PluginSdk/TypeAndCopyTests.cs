/*
 * Tests two kinds of reflection helper: finding types by name or base, and copying object graphs
 * in depth. The lookups run over the small family of shapes at the end, so adding a shape there
 * changes the expected lists. Town is a plain graph that all three copiers must manage, while Ring
 * adds cycles, private and static state, an array of two dimensions and delegates. Copies are
 * judged both by their contents and by which references they share.
 */
using VURUD.Plugin;
using VURUD.Util;

namespace Game.Tests;

public sealed class TypeAndCopyTests
{
    private interface IShape;

    [Fact]
    public void TypesAreFoundByNameAndBase()
    {
        Assert.Equal(typeof(Square), TypeUtil.GetType(typeof(Square).FullName!));
        // An unknown module name does not stop the search, and the type is still found by its full
        // name.
        Assert.Equal(typeof(Square), TypeUtil.GetType("NoSuchModule", typeof(Square).FullName!));
        Assert.Equal(typeof(Uri), TypeUtil.GetType(typeof(Uri).Assembly.FullName!, typeof(Uri).FullName!));
        Assert.Null(TypeUtil.GetType("No.Such.Type"));

        Assert.Equal([typeof(Square), typeof(Cube)], TypeUtil.GetTypeOfBase<IShape>());
        // TypeUtil counts the base itself when it can be created. HXCommUtil below leaves the base
        // out, and for an interface it finds nothing.
        Assert.Equal([typeof(Square), typeof(Cube)], TypeUtil.GetObjectOfBase<Square>().Select(shape => shape.GetType()));
        Assert.Empty(TypeUtil.GetTypeOfBase(null));
        Assert.Equal([typeof(Cube)], HXCommUtil.GetObjectOfBase<Square>().Select(shape => shape.GetType()));
        Assert.Empty(HXCommUtil.GetTypeOfBase(typeof(IShape)));
        Assert.Equal((true, false), (TypeUtil.IsType<IShape>(typeof(Cube)), TypeUtil.IsType<IShape>(null)));
    }

    [Fact]
    public void EveryCopyIsWholeAndItsOwn()
    {
        var town = new Town { Name = "Tremor", Streets = [new Street { Name = "Main" }], Plan = ["a", "b"] };
        Func<Town, Town?>[] copiers = [HXCommUtil.DeepCopyByBinary, HXCommUtil.DeepCopyByXml, HXCommUtil.DeepCopyByReflection];

        foreach (var copy in copiers.Select(copier => copier(town)!))
        {
            Assert.Equivalent(town, copy, strict: true);
            Assert.NotSame(town.Streets[0], copy.Streets[0]);
            // Changing the copy would show in town if the two shared a list; the check after the
            // loop looks for just that.
            copy.Streets.Add(new Street());
        }

        Assert.Single(town.Streets);
    }

    [Fact]
    public void CyclesAndInheritedStateAreCopiedButSharedStateIsLeftAlone()
    {
        var shared = Ring.Shared;
        var ring = new SpecialRing { Any = new Street { Name = "held" }, ByName = { ["KEY"] = 1 }, Table = new Street?[1, 2] };
        ring.Next = ring;
        // One street is now reachable by two paths. A copier that forgets what it has already
        // copied would make two streets of it, and would not come to an end on the cycle set
        // above.
        ring.Table[0, 1] = (Street)ring.Any;
        ring.Mark(7);

        foreach (var copy in new[] { HXCommUtil.DeepCopyByReflection(ring)!, HXCommUtil.DeepCopyByBinary<Ring>(ring) })
        {
            Assert.NotSame(ring, copy);
            Assert.Same(copy, copy.Next);
            Assert.Equal("held", ((Street)copy.Any!).Name);
        }

        var whole = HXCommUtil.DeepCopyByReflection(ring)!;
        Assert.Same(whole.Any, whole.Table![0, 1]);
        // "key" finds the entry stored as "KEY" only if the comparer was copied along with the
        // dictionary. One handler shows that the list was neither lost nor filled twice.
        Assert.Equal((7, 1, 1), (whole.Marked, whole.ByName["key"], whole.Handlers.Count));
        Assert.Same(shared, Ring.Shared);
    }

    public class Town
    {
        public string? Name { get; set; }
        public List<Street> Streets { get; set; } = [];
        public string[]? Plan { get; set; }
    }

    public class Street
    {
        public string? Name { get; set; }
    }

    public class Ring
    {
        public static readonly object Shared = new();
        /// <summary>
        /// Reflection on SpecialRing does not list private fields of its base class, so a copier
        /// has to walk up the base types to reach this one.
        /// </summary>
        private int _marked;

        public Ring? Next { get; set; }
        public object? Any { get; set; }
        internal int Marked => _marked;
        internal Street?[,]? Table { get; set; }
        internal Dictionary<string, int> ByName { get; } = new(StringComparer.OrdinalIgnoreCase);
        internal List<Action> Handlers { get; } = [static () => { }];

        public void Mark(int value) => _marked = value;
    }

    public sealed class SpecialRing : Ring;

    private class Square : IShape;

    private sealed class Cube : Square;

    /// <summary>
    /// It implements IShape but cannot be created, so its absence from the expected lists is part
    /// of the test.
    /// </summary>
    private abstract class Blob : IShape;
}
