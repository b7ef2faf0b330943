using System.Numerics;

/// <summary>A house of the street. Its unit fights for it; the house shows the damage and falls apart.</summary>
public sealed class Building : IBuilding
{
    public const string LayerName = "MiddleSpoilLayer1";

    private const float CrackedBelow = 0.6f;
    private const float LeaningBelow = 0.3f;

    private readonly Figure _house;
    private readonly Figure _rubble;
    private bool _isDown;

    public Building(BuildingData data, Node field, LandLook land)
    {
        bd = data;
        go = new Node(data.house, field) { Position = data.Node.WorldPosition };
        _house = AddFigure(data.house, land);
        _house.KeepColors("lit-*");
        _rubble = AddFigure("house-rubble", land);
        Reset();
    }

    public BuildingData bd { get; }

    public int tableId => bd.tableId;

    public Node go { get; }

    public Vector2 BottomCenterPositon => go.Position;

    public Vector2 centerPositon => bound.Center;

    /// <summary>The box around the standing house, in world units.</summary>
    public Rect bound
    {
        get
        {
            Vector2 size = _house.Size / StreetLayout.PixelsPerUnit;
            return new Rect(go.Position - new Vector2(size.X / 2, 0), size);
        }
    }

    /// <summary>Shows a blow. Both numbers are shares of the full strength: what the blow takes, and what was left before it.</summary>
    public void Drunken(float weight, float residue, bool isCritical)
    {
        float left = residue - weight;
        if (_isDown || left <= 0)
        {
            return;
        }

        _house.SetVisible("cracks", left < CrackedBelow);
        _house.SetSkin(left < LeaningBelow ? "broken" : Figure.DefaultSkin);
        _house.Play("hit");
    }

    /// <summary>Pops the blocks apart and leaves a heap.</summary>
    public void Collapse()
    {
        if (_isDown)
        {
            return;
        }

        _isDown = true;
        _house.Play("die");
        _rubble.Node.Active = true;
        _rubble.Play("rise");
    }

    public void Reset()
    {
        if (_isDown)
        {
            _house.Load(bd.house);
            _house.KeepColors("lit-*");
            _house.Node.LocalScale = new Vector2(1, 0);
            _house.Node.TweenScale(1, 0.4f).WithEase(Ease.OutBack);
        }

        _isDown = false;
        _rubble.Node.Active = false;
        _house.SetVisible("cracks", false);
        _house.SetSkin(Figure.DefaultSkin);
    }

    private Figure AddFigure(string name, LandLook land) =>
        new Node(name, go).Add(new Figure(name) { Color = land.HouseTint, SortingLayer = LayerName, SortsByFoot = true });
}
