namespace Zelk;

// Authored assets declare these as fields. References to the game's own assets stand beside those.

public sealed class AudioClipRef : RefResource<AudioClip>;

public sealed class SceneTemplateRef : RefResource<Template>;

public sealed class AnimationOverrideSetRef : RefResource<AnimationOverrides>;

public sealed class SpriteRef : RefResource<Sprite>;

public sealed class TextAssetRef : RefResource<TextAsset>;

public sealed class AnimationClipRef : RefResource<AnimationClip>;
