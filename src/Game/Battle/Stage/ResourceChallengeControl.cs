namespace Proj_pavik;

public sealed class ResourceChallengeControl : RichControlBase<ResourceChallengeControl>;
