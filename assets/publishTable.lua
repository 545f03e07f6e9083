-- Where this build is published (0 to 3, see PublishManager) and whether adverts reward at once.
return { PublishChannel=1, TestModel=false }
