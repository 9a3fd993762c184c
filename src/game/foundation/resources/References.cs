namespace Zelk;

// The kinds of references that authored assets declare as fields.

public sealed class ItemProtoRef : RefResource<ItemProto>;

public sealed class CraftProtoRef : RefResource<CraftProto>;

public sealed class AudioClipRef : RefResource<AudioClip>;

public sealed class AnimationOverrideListRef : RefResource<AnimationOverrideList>;

public sealed class AudioSourceSettingsRef : RefResource<AudioSourceSettings>;

public sealed class WeaponProtoRef : RefResource<WeaponProto>;

public sealed class SceneTemplateRef : RefResource<Template>;

public sealed class AmmoProtoRef : RefResource<AmmoProto>;

public sealed class AnimationOverrideSetRef : RefResource<AnimationOverrides>;

public sealed class SpriteRef : RefResource<Sprite>;

public sealed class EncountersProtoRef : RefResource<EncountersProto>;

public sealed class TextAssetRef : RefResource<TextAsset>;

public sealed class EffectProtoRef : RefResource<EffectProto>;

public sealed class SpecTreeViewRef : RefResource<SpecTreeView>;

public sealed class AnimationClipRef : RefResource<AnimationClip>;

public sealed class CreatureProtoRef : RefResource<CreatureProto>;
