/*
 * Supplies the banner's red dot and opens the main screen with the team walking in rather than
 * already standing there.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's banner on the big map.</summary>
public sealed class UIEndlessDungonEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override RedpointNode.ePointType? Point => EndlessDungeonProxy.GetInstance().GetPoint();

    protected override void OnEnter() =>
        UIManagerExtension.GoTo<UIEndlessDungeonMainView>(new UIEndlessDungeonMainModel { PlayEnterSceneAniamtion = true });
}
