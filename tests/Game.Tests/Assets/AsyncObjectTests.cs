/*
 * Checks the handles that AgoManager gives out for nodes that are still being loaded. A test
 * creates a handle, uses it at once, calls Arrive, and then compares the real node in gameObject
 * with what was asked for. Where PrefabTreeManager knows the tree of a template, its parts can be
 * addressed before arrival too. The rest covers wrapping of existing nodes, the pool, sprites and
 * the reading of tree files.
 */
namespace Game.Tests;

public sealed class AsyncObjectTests : IDisposable
{
    private const string Hero = "hero-rumbo";
    private const string Badge = "RedpointNode";

    private readonly HeadlessHost _host = new();
    private readonly AgoManager _agos = AgoManager.GetInstance();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// With Setting the values given to the handle win: x 3, rotation 30, scale 2, first place.
    /// With Prefab and Standard the node keeps its own 0, 0 and 1, and comes after the house at
    /// index 1.
    /// </summary>
    [Theory]
    [InlineData(AsyncPrsMode.Setting, 3, 30, 2, 0)]
    [InlineData(AsyncPrsMode.Prefab, 0, 0, 1, 1)]
    [InlineData(AsyncPrsMode.Standard, 0, 0, 1, 1)]
    public void ANodeArrivesWhereItsModePutsIt(AsyncPrsMode mode, float x, float rotation, float scale, int index)
    {
        var street = new Node("street") { LocalPosition = new Vector2(10, 0) };
        var house = new Node("house", street);
        var hero = _agos.Create(Hero, _agos.Convert(street), null);
        hero.transform.prsMode = mode;
        (hero.transform.localPosition, hero.transform.localRotation) = (new Vector2(3, 0), 30);
        hero.transform.localScale = new Vector2(2);
        hero.transform.SetAsFirstSibling();
        // The handle works out its world position before there is a node: 10 from the street plus
        // 3 of its own.
        Assert.Equal(new Vector2(13, 0), hero.transform.position);

        Arrive();
        var node = hero.gameObject!;
        Assert.Equal((new Vector2(x, 0), rotation), (node.LocalPosition, node.LocalRotation));
        Assert.Equal((scale, index), (node.LocalScale.X, node.SiblingIndex));
        Assert.Equal(new[] { node, house }.OrderBy(child => child.SiblingIndex), street.Children);
    }

    [Fact]
    public void WhatWasAskedForIsDoneOnArrivalInItsOrder()
    {
        List<string> heard = [];
        // Runs last and already sees the node inactive, although SetActive was called after this
        // callback was handed over.
        var hero = _agos.Create(Hero, null, ago => heard.Add($"arrived {ago.activeSelf}"));
        hero.GetComponentInChildren<Figure, AsyncRenderer>(found => heard.Add($"found {found == hero.GetComponent<AsyncRenderer>(false)}"));
        hero.transform.GetComponent<AsyncAnimator>().AddCall(() => heard.Add("animator 1"));
        hero.GetComponent<AsyncRenderer>(false).AddCall(() => heard.Add("renderer"));
        // A call that throws must not keep the next call of the same component from running.
        hero.GetComponent<AsyncAnimator>(false).AddCall(() => throw new InvalidOperationException());
        hero.GetComponent<AsyncAnimator>(false).AddCall(() => heard.Add("animator 2"));
        hero.name = "Rumbo";
        hero.SetActive(false);
        Assert.Empty(heard);

        Arrive();
        // Calls are grouped by component: both animator calls come before the renderer's, though
        // that one was added between them. The search in the children follows, and the creation
        // callback closes the list.
        Assert.Equal(["animator 1", "animator 2", "renderer", "found True", "arrived False"], heard);
        Assert.Equal(("Rumbo", false), (hero.gameObject!.Name, hero.gameObject.Active));
    }

    [Fact]
    public void ComponentsAreDrivenBeforeAndAfterTheArrival()
    {
        // The parent carries a world with gravity, so a body that stays at height 0 shows that its
        // own gravity is off, not that there is none.
        var hero = _agos.Create(Hero, _agos.Convert(new Node().Add(new PhysicsWorld(new Vector2(0, -10))).Node), null);
        hero.GetComponent<AsyncAnimator>(false).SetBool("walk", true);
        hero.GetComponent<AsyncRenderer>(false).SetColor(0, "color", Color.Black);
        hero.GetComponent<AsyncRenderer>(false).SetColor(2, "color", Color.Black);
        hero.AddComponent<AsyncRigidbody>().constraints = BodyConstraints.FreezeX;
        hero.AddComponent<AsyncCapsuleCollider>();
        // Before arrival the answer is float.MaxValue, afterwards 0 for this node, so a caller
        // must not keep the early value.
        Assert.Equal(float.MaxValue, hero.AddComponent<AsyncParticleSystem>().GetLifeTime());

        Arrive();
        _host.Advance(1);
        var (node, body) = (hero.gameObject!, hero.gameObject!.Get<SolidBody>()!);
        Assert.Equal("walk", node.Get<Figure>()!.ClipName);
        Assert.Equal((BodyConstraints.FreezeX, false, 0), (body.Constraints, body.UsesGravity, node.LocalPosition.Y));
        Assert.NotNull(node.Get<CapsuleCollider>());
        Assert.Equal(0, hero.GetComponent<AsyncParticleSystem>(false).GetLifeTime());

        // Settings after arrival act on the live body. FreezeX holds only the x axis, so the body
        // now falls.
        hero.GetComponent<AsyncRigidbody>(false).useGravity = true;
        hero.GetComponent<AsyncAnimator>(false).SetTrigger("attack");
        _host.Advance(0.1);
        Assert.Equal("attack", node.Get<Figure>()!.ClipName);
        Assert.True(node.LocalPosition.Y < 0);
    }

    [Fact]
    public void PartsOfATemplateCanBeUsedBeforeItArrives()
    {
        // The pairs are parent and child as indexes into the names: (0, 1) and (0, 2) hang Dot and
        // Video under the root, (2, 3) hangs Ghost under Video. The tree is found by the file's
        // name without folder and extension.
        PrefabTreeManager.GetInstance().LoadTrees([new($"views/{Badge}.xml", [Badge, "Dot", "Video", "Ghost"], [(0, 1), (0, 2), (2, 3)])]);
        var badge = _agos.Create(Badge, null, null);
        var (dot, video) = (badge.transform.GetChild("Dot")!, badge.transform.FindDescendent("Ghost")!.parent!);
        dot.gameObject.active = true;
        // A part cannot leave its template before it has arrived. Moving and disposing it are each
        // refused with a log entry, and Dot is still in its place afterwards.
        dot.SetParent(null);
        dot.gameObject.Dispose();
        Assert.Equal(2, _host.Logged.Count);
        Assert.Equal(video.gameObject, _agos.GetOrCreateChild(badge.transform, "Video"));

        Arrive();
        Assert.Equal((badge.gameObject!.Find("Dot"), true, false), (dot.transform, dot.transform!.Active, video.transform!.Active));
        // The tree lists Ghost but the real template lacks it, so this handle stays unfinished
        // while its parent arrives.
        Assert.False(video.FindDescendent("Ghost")!.isDone);
        Assert.Null(_agos.GetOrCreateChild(dot, "nothing"));
    }

    [Fact]
    public void APartThatHasArrivedCanMoveToANodeThatIsStillAwaited()
    {
        PrefabTreeManager.GetInstance().LoadTrees([new(Badge, [Badge, "Dot"], [(0, 1)])]);
        var dot = _agos.Create(Badge, null, null).transform.GetChild("Dot")!;
        Arrive();
        var (node, hero) = (dot.transform!, _agos.Create(Hero, null, null));
        // Unlike a part still awaited, this one has a node and may move. The hero has none yet, so
        // the node can join it only after the second Arrive.
        dot.SetParent(hero.transform);

        Arrive();
        Assert.Equal((node, hero.gameObject), (dot.gameObject.gameObject, node.Parent));
        Assert.Empty(_host.Logged);
    }

    [Fact]
    public void ExistingNodesAreWrappedOnceFromTheTopDown()
    {
        var (top, below) = (new Node("top"), new Node("below"));
        below.SetParent(top);
        var ago = _agos.GetOrCreate(below)!;

        Assert.Same(ago, _agos.GetOrCreate(below));
        // The lower node was wrapped first, yet its parent's handle must lead to that same wrapper
        // and not to a second one.
        Assert.Same(ago.transform, _agos.Convert(top)!.GetChild("below"));
        Assert.Null(_agos.GetOrCreate(null));

        // The guest is still awaited when its surroundings are destroyed, so its request has to be
        // canceled; otherwise the later Arrive would bring a node without an owner.
        var guest = _agos.Create(Hero, ago.transform, null);
        top.Active = false;
        Assert.False(guest.activeInHierarchy);
        _agos.GetOrCreate(top)!.Dispose();
        Arrive();
        Assert.True(top.IsDestroyed);
        Assert.Null(guest.gameObject);
        Assert.Empty(Stage.Root.Children);
    }

    [Fact]
    public void APooledInstanceHasOneOwnerAtATime()
    {
        _agos.pool.Register(Hero, 1);
        // The first registration counts: with room for 9, one returned instance would not fill the
        // pool.
        _agos.pool.Register(Hero, 9);
        var parent = _agos.Create(Badge, null, null);
        var first = _agos.Create(Hero, parent.transform, null);
        Arrive();
        parent.Dispose();
        // Disposing the parent has already returned this instance. A second return must not enter
        // it twice, or the two Create calls below would share one object.
        first.Dispose();
        Assert.False(_agos.pool.HasSpace(Hero));

        List<AsyncGameObject> arrived = [];
        var again = _agos.Create(Hero, null, arrived.Add);
        Assert.Same(first, again);
        Assert.NotSame(first, _agos.Create(Hero, null, arrived.Add));
        // Even an instance from the pool, which needs no loading, is announced later and not
        // inside Create.
        Assert.Empty(arrived);
        Arrive();
        Assert.Equal((2, true), (arrived.Count, again.gameObject!.ActiveInTree));

        again.Dispose();
        // Also drops instances that lie in the pool, so the node of the last one is gone.
        _agos.pool.UnregisterAll();
        Arrive();
        Assert.Null(again.gameObject);
    }

    [Fact]
    public void OnlyTheLatestSpriteIsShown()
    {
        List<string> heard = [];
        var renderer = new Node().Add(new SpriteRenderer());
        var image = new AsyncImage(renderer);
        image.SetSprite("house-bakery", "roof", () => heard.Add("roof"));
        image.SetSprite("icons", "icon-gold", () => heard.Add("gold"));
        // The same sprite is already on its way, so this request changes nothing and its callback
        // is not run. The roof was overtaken and is not announced either.
        image.SetSprite("icons", "icon-gold", () => heard.Add("gold again"));
        Arrive();
        Assert.Equal(("icon-gold", "gold"), (renderer.Sprite?.Name, string.Join(' ', heard)));

        image.SetSprite("house-bakery", "roof");
        // Disposing during a load must both cancel the new sprite and take the shown one away.
        image.Dispose();
        Arrive();
        Assert.Null(renderer.Sprite);
    }

    /// <summary>
    /// The file holds one name and no edge. The rows promise two edges, a negative number, no node
    /// at all, and a count that must be refused before memory is set aside for it.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(1, -1)]
    [InlineData(0, 0)]
    [InlineData(int.MaxValue, 0)]
    public void ATreeFileThatPromisesMoreThanItHoldsIsRefused(int nodes, int edges)
    {
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        file.Write(1);
        file.Write("tree");
        file.Write(nodes);
        file.Write(edges);
        file.Write("root");
        Assert.Throws<InvalidDataException>(() => PrefabTreeEntry.ReadAll(stream.ToArray()));
    }

    /// <summary>
    /// With three names the valid indexes are 0 to 2. The rows give a child out of range, a
    /// negative parent, a root that becomes a child, and a second parent for node 1.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(-1, 1)]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void EdgesThatMakeNoTreeAreRefused(int parent, int child)
    {
        PrefabTreeManager.GetInstance().LoadTrees([new(Hero, ["root", "a", "b"], [(0, 1), (parent, child)])]);
        Assert.Single(_host.Logged);
        // One bad edge discards the whole tree, including the good edge (0, 1).
        Assert.Empty(_agos.Create(Hero, null, null).transform.GetChildren());
    }

    /// <summary>
    /// Nothing a test asked for moves until this runs, which is what lets it check the awaited
    /// state first. The facade goes before the host in each round, and the rounds must cover the
    /// slowest request in these tests.
    /// </summary>
    private void Arrive()
    {
        for (var i = 0; i < 4; i++)
        {
            ResourceFacade.GetInstance().Update();
            _host.Step();
        }
    }
}
