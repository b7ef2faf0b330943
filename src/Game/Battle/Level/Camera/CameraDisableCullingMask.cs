namespace Game.Battle;

/// <summary>Keeps a layer of effects out of the picture while its node is active.</summary>
public sealed class CameraDisableCullingMask : Component
{
    public enum HideFlags
    {
        None = 0,
        EffectUnimportant = 1,
        EffectImportant = 2,
    }

    public HideFlags Flag { get; init; }

    public static int GetLayer(HideFlags flag) => flag == HideFlags.None ? 0 : Layers.Mask(flag.ToString());

    protected override void OnEnable() => CameraUtilsManager.GetInstance().HideLayer(GetLayer(Flag), this);

    protected override void OnDisable() => CameraUtilsManager.GetInstance().ShowLayer(GetLayer(Flag), this);
}
