namespace Game.Battle;

/// <summary>A figure as a unit. Any figure is a look under its own name; a row is needed only to say more than the drawing does.</summary>
/// <param name="ID">The name that "ResourcesName" and summons use.</param>
/// <param name="Figure">The drawing, if it has another name.</param>
/// <param name="Build">Unless given: a giant or a small one, by its height.</param>
/// <param name="Scale">A factor on the figure's own size.</param>
/// <param name="Girth">The share of the drawing's width that can be hit.</param>
/// <param name="MouthX">Where shots start: the share of the half width ahead of the feet.</param>
/// <param name="MouthY">And the share of the height.</param>
[Table("unit_look")]
public sealed record UnitLook(
    string ID, string Figure = "", UnitBuild? Build = null, float Scale = 1, float Girth = 0.55f, float MouthX = 0.8f, float MouthY = 0.5f)
{
    public string FigureName => Figure.Length > 0 ? Figure : ID;

    public static UnitLook? Find(string name) =>
        Rows<UnitLook>.Find(name) ?? (name.Length > 0 && Figures.Find(name) != null ? new UnitLook(name) : null);
}
